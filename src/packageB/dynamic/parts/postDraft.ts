/*
 * Holds a post from the opening of the composer until it is published. The form loads through
 * readForm, which starts an empty one or reads a stored post, as the query asks. After that
 * hearText and take work on the form, and publish hands it to a submit guard together with the
 * ways to send it, look for it and change it. The text last heard is shared between typing,
 * picking and loading. Apart from take, the methods that touch the form need it loaded.
 */
import { reactive } from 'vue'
import { recordOf } from '@/common/answers'
import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import { type DynamicRecord, PostRole } from '@/domains/posts/dynamicRecord'
import { ownPost } from '@/domains/posts/ownPost'
import type { ChosenTopic, DynamicSelectInfo } from '@/domains/posts/selectInfo'
import { MARK } from '@/domains/posts/textPieces'
import { firstLoad } from '@/pageKit/firstLoad'
import { pictureList } from '@/pageKit/pictureList'
import { submitGuard } from '@/pageKit/submitGuard'
import type { PageQuery } from '@/runtime/address'
import { pictureInfo } from '@/runtime/camera/pictures'
import { showToast } from '@/runtime/prompts'
import {
  changeOf,
  emptyForm,
  MediaType,
  type PostForm,
  readPost,
  releaseOf,
  SHARED_WITH_CLUB,
} from './postForm'

/** What the composer is opened for. */
const Mode = { edit: '1', topic: '2', club: '3' } as const
const DETAILS = '/v1/dynamic/dynamic/details'
const RELEASE = '/v1/dynamic/dynamic/release'

/** Of a post that was published, or found: the back end answers with the id alone. */
const idOf = (post: unknown) => Number(recordOf(post)?.id ?? post)

/** Height by width; a cover that cannot be read has none. */
async function coverRatio(cover: string): Promise<number | undefined> {
  // A failed reading becomes undefined instead of an error, so release falls back on the ratio the
  // form already has.
  const size = await pictureInfo(cover).catch(() => undefined)
  // toFixed gives text, hence the Number: a cover 1080 wide and 1440 high gives 1.33.
  return size && Number((size.height / size.width).toFixed(2))
}

/** A post that is written or edited, with its pictures, until it is published. */
export function postDraft(query: PageQuery) {
  const draft = reactive({
    form: firstLoad<PostForm>(readForm),
    pictures: pictureList(),
    publishing: submitGuard(),
    last_content: '',

    /** The text has changed; tells whether it ends with a new "@", which asks who is meant. */
    hearText(): boolean {
      const { content } = draft.form.content!
      const isNew = content.length > draft.last_content.length
      draft.last_content = content
      return isNew && content.endsWith(MARK)
    },
    /** What the picker pages hand over. */
    take(info: DynamicSelectInfo): void {
      const form = draft.form.content
      // Whatever is picked before the form has loaded is dropped.
      if (!form) return
      switch (info.type) {
        case 1: {
          // The same mark stands in the text and is the key in selectVenue. A venue picked twice
          // is in the text twice but has one entry, the later one.
          const mark = MARK + info.name + MARK
          form.content += mark
          form.selectVenue[mark] = info
          break
        }
        case 2:
          form.runRecord = info.run ?? {}
          break
        case 3:
          draft.takeTopic(info)
          break
        case 4:
          // Unlike a venue, a name gets no opening MARK here: the one the member typed is already
          // in the text.
          form.content += info.user_nickname + MARK
          // The text now ends with MARK. Without this line, hearing the same text again would look
          // like a new mention.
          draft.last_content = form.content
          // Ids are not compared, so a member mentioned twice is listed twice.
          form.memberList.push(info.id)
          break
        case 5:
          // The level is set along with the club, because releaseOf sends share_club_id at this
          // level only.
          if (info.club)
            Object.assign(form, { electclub: info.club, display_level: SHARED_WITH_CLUB })
      }
    },
    takeTopic({ id, name }: Partial<ChosenTopic>): void {
      // A topic without a name clears the one chosen before.
      draft.form.content!.electtopicitem = name ? { id, name } : {}
    },

    publish(published: (id: number) => void): Promise<void> {
      const form = draft.form.content!
      const { content, dynamicid } = form
      return draft.publishing.run(
        {
          values: [form, draft.pictures.ids],
          send: () => release(form),
          // An edit is looked up by its id and given as stored text; a new post has no id yet, so
          // its text is what it is looked for by.
          made: async () => (dynamicid ? readStored(dynamicid) : ownPost(content)),
          change: dynamicid ? undefined : (post) => release(changeOf(form, idOf(post))),
          // An edit keeps the id it had. For a new post idOf takes it from the result, whether
          // that is a record or a bare id.
          accepted: (result) => published(dynamicid || idOf(result)),
          unknown: '没有收到结果，请到个人主页查看是否已发布',
        },
        showFailure,
      )
    },
  })

  async function readForm(): Promise<PostForm | undefined> {
    // The values come from the address as text, which is why ids go through Number and clubrole is
    // compared with 'true'.
    const { type, id, topicid, topicname = '', clubid, clubcname, clubrole, image } = query
    const form = emptyForm()
    // An edit leaves the empty form unused; readPost builds its own.
    if (type === Mode.edit) return getDetail(id)
    // Nobody publishes to what the page cannot name.
    if (type === Mode.topic && topicname)
      form.electtopicitem = { id: Number(topicid), name: topicname }
    if (type === Mode.club && clubcname) {
      form.electclub = { id: Number(clubid), name: clubcname, image }
      form.display_level = SHARED_WITH_CLUB
      form.roletype = clubrole === 'true' ? PostRole.club : PostRole.member
    }
    return form
  }

  async function getDetail(id?: string): Promise<PostForm | undefined> {
    // Resolves with undefined after the message, so no form comes of it.
    if (!id) return void showToast('没有找到该动态', 'none', 3000)
    const { form, pictures } = readPost(await request.read<DynamicRecord>(DETAILS, { id }))
    draft.pictures.fill(pictures)
    // Without this the first change to a stored text would be compared with an empty one and
    // always count as growth.
    draft.last_content = form.content
    return form
  }

  /** Resolves with the post's id. */
  async function release(form: PostForm): Promise<number> {
    const isPictures = form.mediatype === MediaType.pictures
    // Waits until the pictures are stored, since releaseOf needs their stored addresses. A video
    // post skips this.
    const pictures = isPictures ? await draft.pictures.allStored() : []
    // A picture post must have at least one picture here, as formFault demands.
    const cover = isPictures ? draft.pictures.items[0]!.shown : form.videopic
    const picratio = (await coverRatio(cover)) ?? form.picratio
    // The new ratio goes into a copy; the draft's form is left as it is.
    return request.send(RELEASE, releaseOf({ ...form, picratio }, pictures))
  }

  /** An edited post as it stands, as text. */
  async function readStored(id: number): Promise<string> {
    // As text, two readings of the same post can be compared by value, which two separate objects
    // cannot.
    return JSON.stringify(readPost(await request.read(DETAILS, { id })))
  }

  return draft
}
