/*
 * Mounts the same comment handlers under three address prefixes; only the first reads the kind
 * from the request, with post as the fallback.
 */
import { answers } from '../answers.ts'
import { commentAnswers } from '../commentAnswers.ts'
import { CommentKind } from '../records/comments.ts'

export default answers({
  main: {
    ...commentAnswers('/home/comment', 'delete', (call) => call.number('type') || CommentKind.post),
    ...commentAnswers('/teens/dynamic_comment', 'delComment', () => CommentKind.youthPost),
    ...commentAnswers('/teens/match_comment', 'delComment', () => CommentKind.youthMatch),
  },
})
