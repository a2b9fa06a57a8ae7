import { reactive } from 'vue'
import { recentEmojis } from '@/common/im/emojis'
import { showFailure } from '@/common/showFailure'
import { requireLogin } from '@/common/tool/navigate'
import type { Submission } from '@/pageKit/lostAnswers'
import { submitGuard, type SubmitGuard } from '@/pageKit/submitGuard'
import { hideKeyboard } from '@/runtime/keyboard'

/** Whether the input is closed, takes text or offers emojis. */
export const inputCommentTypeMap = { NONE: 0, FOUCS: 1, ENJOY: 2 } as const

type InputState = (typeof inputCommentTypeMap)[keyof typeof inputCommentTypeMap]

/** The emoji button takes the focus first; then the panel stays. */
const BLUR_TIME = 110
const PUBLISH_PAUSE = 300
export const UNKNOWN_COMMENT = '没有收到结果，请刷新评论查看是否已发布'

export interface CommentDraft {
  inputCommentType: InputState
  placeholder: string
  content: string
  recentenjoylist: string[]
  publishing: SubmitGuard
  /** Opens the input for an answer to somebody, or for a comment. */
  open(placeholder: string): void
  close(): void
  focused(): void
  blurred(): void
  switchEmojis(): void
  addEmoji(emoji: string): void
  /** Publishes once the taps have ended; a refused text stays. */
  publish(): void
}

/** How a comment is published; `made` finds it with `ownComment`. */
export type CommentSubmission = Omit<Submission, 'unknown'>

interface DraftOptions {
  submission(content: string): CommentSubmission
  /** Puts an emoji among the recent ones and answers them. */
  remember(emoji: string): string[]
  /** Stands in the closed input. */
  placeholder?: string
}

/** The text of a comment while it is written; `CommentInput` shows it. */
export function commentDraft({
  submission,
  remember,
  placeholder = '',
}: DraftOptions): CommentDraft {
  const { NONE, FOUCS, ENJOY } = inputCommentTypeMap
  let pause: ReturnType<typeof setTimeout>
  let leaving: ReturnType<typeof setTimeout>

  const draft: CommentDraft = reactive({
    inputCommentType: NONE as InputState,
    placeholder,
    content: '',
    recentenjoylist: recentEmojis('enjoy'),
    publishing: submitGuard(),

    open(hint: string) {
      if (!requireLogin()) return
      clearTimeout(leaving)
      Object.assign(draft, { placeholder: hint, inputCommentType: FOUCS })
    },
    close() {
      Object.assign(draft, { placeholder, inputCommentType: NONE })
      hideKeyboard()
    },
    focused() {
      if (!requireLogin()) return hideKeyboard()
      clearTimeout(leaving)
      draft.inputCommentType = FOUCS
    },
    blurred() {
      if (draft.content) return
      leaving = setTimeout(() => {
        if (!draft.content && draft.inputCommentType !== ENJOY) draft.inputCommentType = NONE
      }, BLUR_TIME)
    },
    switchEmojis() {
      draft.placeholder = ''
      draft.inputCommentType = draft.inputCommentType === ENJOY ? FOUCS : ENJOY
    },
    addEmoji(emoji: string) {
      draft.content += emoji
      draft.recentenjoylist = remember(emoji)
    },
    publish() {
      clearTimeout(pause)
      // Whom it answers may change with the next tap.
      const { content } = draft
      const comment = submission(content)
      pause = setTimeout(() => {
        const accepted = (result: unknown) => {
          draft.publishing.free()
          comment.accepted?.(result!)
          // What was typed meanwhile is the next comment.
          if (draft.content !== content) return
          draft.content = ''
          draft.close()
        }
        void draft.publishing.run({ ...comment, accepted, unknown: UNKNOWN_COMMENT }, showFailure)
      }, PUBLISH_PAUSE)
    },
  })
  return draft
}
