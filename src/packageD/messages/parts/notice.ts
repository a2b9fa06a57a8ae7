import { answerOf, recordOf, refusalOf } from '@/common/answers'
import { request } from '@/common/request'
import { pagedList, type PagedList } from '@/pageKit/PagedList'
import { submitGuards } from '@/pageKit/submitGuard'
import { showActionSheet, showToast } from '@/runtime/prompts'
import { config } from '@/common/config'
import { showFailure } from '@/common/showFailure'
import { confirm } from '@/common/tool/prompts'

export interface Notice<More = Record<string, unknown>> {
  id: number
  title: string
  tips: string
  create_time: string
  /** Of a service notice. */
  type?: number
  type_text?: string
  more?: More | null
}

interface NoticeListOptions {
  size: number
  /** What to ask for besides the page. */
  type?: number
  /** Leaves out notices that the page does not show. */
  shows?(notice: Notice): boolean
}

/** The notices of one kind, page by page. */
export function noticeList<More = Record<string, unknown>>(
  kind: 'interactive' | 'system' | 'service',
  { size, type, shows = () => true }: NoticeListOptions,
): PagedList<Notice<More>> {
  return pagedList<Notice<More>>(
    (page) => {
      const params = { page, size, ...(type && { type }) }
      return request.getDataV4(`/v1/message/${kind}/page`, { params, autoAlert: false })
    },
    { growsAhead: true, shows: (row) => Boolean(recordOf(row)) && shows(row as Notice) },
  )
}

const deleting = submitGuards()

/** Offers to delete a notice; the list then starts again. */
export async function offerDeletion<More>(
  { id }: Notice<More>,
  list: PagedList<Notice<More>>,
): Promise<void> {
  if ((await showActionSheet(['删除'])) === undefined) return
  if (!(await confirm({ title: '', msg: '请确认是否删除' }))) return
  await deleting(id).run(
    async () => {
      const url = `${config.newHost}/v1/message/delete/${id}`
      const answer = answerOf(await request.request({ url, method: 'DELETE' }))
      if (answer?.code !== 1) throw refusalOf(answer)
      void showToast('删除成功')
      await list.reload()
    },
    showFailure,
    list.reload,
  )
}
