import { reactive } from 'vue'
import { listOf, recordOf } from '@/common/answers'
import { api } from '@/common/api'
import { showFailure } from '@/common/showFailure'
import { confirm } from '@/common/tool/prompts'
import { storedUserInfo } from '@/common/userInfo'
import { type TidePlayRecord, TrendyState } from '@/domains/activities/trendyPlay'
import { managedTenant } from '@/domains/organisations/backOffice'
import { firstLoad } from '@/pageKit/firstLoad'
import { newestOf } from '@/pageKit/newestOf'
import { pictureList } from '@/pageKit/pictureList'
import { submitGuard } from '@/pageKit/submitGuard'
import type { PageQuery } from '@/runtime/address'
import { showToast } from '@/runtime/prompts'
import { storage } from '@/runtime/storage'
import { LAST_MEMBER } from '@/runtime/storageOwner'
import { entriesOfNow } from '@/runtime/unsent'
import { isSameText } from '@/values/texts'
import {
  editedForm,
  emptyForm,
  isComplete,
  type PlaySport,
  readDraft,
  type TidePlayForm,
  type TidePlayTemplate,
} from './releaseForm'

const MANAGER = 2
const DRAFT = 'trendy_draft'
const KEPT_HERE = '没有收到结果，草稿已保存在手机上'

/** Whose drafts the phone keeps: their login may have run out. */
const lastMember = () => storedUserInfo().id ?? storage.get<number>(LAST_MEMBER)

type PublishedPlay = Pick<TidePlayRecord, 'id' | 'name' | 'projects'>

/** A meet-up while it is written or edited, with its pictures: published in the end, or kept as a draft. */
export function playDraft({ id, type }: PageQuery) {
  const isManager = Number(type) === MANAGER
  const { info, manage, govManage } = api.tidePlay
  const addresses = isManager ? govManage : manage

  const draft = reactive({
    /** The meet-up that is edited; 0: a new one. */
    id: Number(id) || 0,
    isManager,
    form: firstLoad<TidePlayForm>(readForm),
    pictures: pictureList(),
    publishing: submitGuard(),
    /** What was chosen here; a stored draft brings only the id of its sport. */
    sport: undefined as PlaySport | undefined,

    get complete(): boolean {
      const { content } = draft.form
      return Boolean(content && isComplete(content, draft.pictures.items.length))
    },
    async offerStored(): Promise<void> {
      const stored = readDraft(storage.get<string>(DRAFT))
      if (!stored || !(await confirm({ title: '', msg: '是否导入上一次草稿？' }))) return
      // An organisation takes no fee, and its form shows none.
      if (isManager) for (const group of stored.projects) group.price = 0
      draft.form.content = stored
      draft.pictures.fill(stored.imgs)
    },
    chooseSport(sport: PlaySport): void {
      draft.form.content!.sports_id = sport.id
      draft.sport = sport
    },
    useTemplate({ name, content, imgs, sports_id, sports_name }: TidePlayTemplate): void {
      Object.assign(draft.form.content!, { name, content })
      if (imgs?.length) draft.pictures.fill(imgs)
      draft.chooseSport({ id: sports_id, name: sports_name })
    },

    async submit(isDraft: boolean, published: () => void): Promise<void> {
      const form = draft.form.content!
      if (draft.publishing.busy) return
      const store = storing(form)
      if (!draft.complete) return isDraft ? keep(store) : undefined
      if (form.projects.some(({ max_count }) => !max_count)) {
        return void showToast('请输入活动人数')
      }
      const { name } = form
      return draft.publishing.run(
        {
          values: [form, draft.pictures.ids, isDraft],
          send: () => send(form, isDraft),
          made: () => findPublished(name),
          change: isDraft ? undefined : (play) => change(form, play),
          accepted: async () => {
            // The page stays busy until it is gone: nothing is published twice.
            if (!isDraft) return published()
            await keep(store)
            draft.publishing.free()
          },
          unknown: isDraft ? KEPT_HERE : '没有收到结果，请在我发布的活动里查看',
        },
        async (reason) => {
          if (isDraft) await store()
          showFailure(reason, isDraft ? KEPT_HERE : undefined)
        },
      )
    },
  })

  async function readForm(): Promise<TidePlayForm | undefined> {
    if (!draft.id) return emptyForm()
    const play = recordOf<TidePlayForm>(await api.get(`${info}${draft.id}`))
    if (!play) return undefined
    draft.pictures.fill(play.imgs)
    return editedForm(play)
  }

  /**
   * Stores the form later, with the pictures that are still on their way. Whoever uses the phone by then finds only
   * their own.
   */
  function storing(form: TidePlayForm): () => Promise<void> {
    const writer = lastMember()
    const entriesAreKept = entriesOfNow()
    return async () => {
      const pictures = await draft.pictures.allStored().catch(console.log)
      if (lastMember() !== writer) return
      storage.set(DRAFT, JSON.stringify({ ...form, imgs: draft.pictures.addresses }))
      // A picture that was not uploaded is on the page alone.
      if (pictures) entriesAreKept()
    }
  }

  async function keep(store: () => Promise<void>): Promise<void> {
    await store()
    void showToast('已保存草稿', 'none', 3000)
  }

  async function findPublished(title: string): Promise<PublishedPlay | undefined> {
    const tenant = await owner()
    const read = (status: number) => api.get(addresses.page, { status, ...tenant })
    const own = await Promise.all([TrendyState.open, TrendyState.soon].map(read))
    const plays = own.flatMap((answer) => listOf<PublishedPlay>(answer))
    return newestOf(plays.filter(({ name }) => isSameText(name, title)))
  }

  /** Whom an organisation's meet-ups belong to. */
  const owner = async () => (isManager ? { tenant_id: await managedTenant() } : {})

  function change(form: TidePlayForm, { id, projects = [] }: PublishedPlay): Promise<void> {
    const groups = form.projects.map((group, index) => ({ id: projects[index]?.id, ...group }))
    return send({ ...form, projects: groups }, false, id)
  }

  async function send(form: TidePlayForm, isDraft: boolean, id = draft.id): Promise<void> {
    await api.post(id ? `${addresses.update}${id}` : addresses.create, {
      ...form,
      imgs: await draft.pictures.allStored(),
      is_draft: Number(isDraft),
      ...(await owner()),
    })
  }

  return draft
}
