import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import type { Application } from './application'
import type { Fields } from '@/service/ServiceBase'

/** Tells a refusal with the sign of an error. */
export const showError = (reason: unknown, unanswered?: string) =>
  showFailure(reason, unanswered, 3000, 'error')

interface Form {
  /** What the member typed and chose, with the `ids` of the photos. */
  info: unknown
  /** The body, once its pictures are stored. */
  record(): Promise<object> | object
  /** Where a new application goes. */
  address: string
  /** Sends a refused one again. */
  resubmit(application: Fields): Promise<unknown>
  /** What the member reads when a new one, or a corrected one, gets no answer. */
  unanswered?: [first: string, again: string]
  made?(): Promise<unknown>
  refused?(reason: unknown, unanswered?: string): void
}

/** Files a refused application again, any other as a new one. */
export function fileForm(
  application: Application<{ id?: number | string }>,
  { info, record, address, resubmit, unanswered, made, refused }: Form,
): Promise<void> {
  const id = application.earlier.content?.id
  return application.file({
    values: info,
    async send() {
      const body = await record()
      if (id) return resubmit({ ...body, id, doNotTip: true })
      return request.send(address, { ...body })
    },
    made: id ? undefined : made,
    unanswered: unanswered?.[id ? 1 : 0],
    refused,
  })
}
