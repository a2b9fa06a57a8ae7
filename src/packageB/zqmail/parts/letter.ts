/*
 * Works out what the mail box does with a letter from its type number: the page it opens, the tag
 * it carries and whether it is shown at all. The table of pages settles both the first and the
 * last of these. For letters about orders, the order's own type and status then choose a heading
 * and the lines below it. Nothing here keeps state or changes a letter.
 */
import { pageAddress } from '@/runtime/address'
import { UNKNOWN } from '@/values/writers'

export const LetterKind = {
  order: 1,
  community: 2,
  account: 4,
  venue: 5,
  feedback: 10,
  run: 11,
} as const

export interface MailRecord {
  type: number
  title: string
  tips: string
  creatime: string
  updatetime: string
  /** Empty: unread. */
  readtime: string
  /** What the letter is about, by its kind. */
  // oxlint-disable-next-line typescript/no-explicit-any -- each kind has its own
  attachedinfo?: Record<string, any> | null
}

/**
 * Compared with the whole title, as the letters about the account share one type. A title worded
 * differently leads nowhere.
 */
const BINDING_REQUEST = '场馆要求绑定您的账号'

/**
 * A kind listed here is also shown in the mail box, even if its function returns undefined, as it
 * does for most account letters. Removing a kind hides its letters.
 */
const pages: Record<number, (letter: MailRecord) => string | undefined> = {
  [LetterKind.order]: ({ attachedinfo }) =>
    pageAddress('/packageE/order/detail', {
      id: attachedinfo?.id,
      type: attachedinfo?.record_type,
    }),
  [LetterKind.community]: ({ attachedinfo }) =>
    pageAddress('/packageB/dynamic/detail', { id: attachedinfo?.articleinfo?.id }),
  [LetterKind.account]: ({ title, attachedinfo }) =>
    title === BINDING_REQUEST
      ? pageAddress('/packageB/bindingconfirm/bindingconfirm', { id: attachedinfo?.id })
      : undefined,
  [LetterKind.venue]: ({ attachedinfo }) =>
    pageAddress('/packageA/gym/membersaid/membersaid', { id: attachedinfo?.venueinfo?.id }),
  [LetterKind.feedback]: ({ attachedinfo }) =>
    pageAddress('/packageE/setting/feedback-detail', { id: attachedinfo?.id }),
  [LetterKind.run]: ({ attachedinfo }) =>
    pageAddress('/packageC/constitution/run-detail', { appeal: 1, id: attachedinfo?.id }),
}

/** The page that a letter opens; undefined where it leads nowhere. */
export const letterPage = (letter: MailRecord) => pages[letter.type]?.(letter)

const tags: Record<number, string> = {
  [LetterKind.order]: '订单',
  [LetterKind.community]: '社区',
  [LetterKind.account]: '账号',
  [LetterKind.venue]: '会员说',
  [LetterKind.run]: '校园跑步',
}

/**
 * Kinds without a tag, feedback among them, go by their own title.
 */
export const letterTag = ({ type, title }: MailRecord) => tags[type] ?? title

/** The mail box shows no letters of other kinds. */
export const isShown = ({ type }: MailRecord) => type in pages

interface OrderNews {
  /** What has happened, in large figures; absent where there is nothing to say. */
  head?: string
  value?: string
  lines: [label: string, text: string][]
}

/**
 * The order's type, not the letter's: an order letter has type 1 itself, whatever its order is.
 */
const isGoods = (family: number) => family === 1 || family === 3
const TICKET = 4

function headOf({
  tips,
  title,
  attachedinfo,
}: MailRecord): [head: string, value: string] | undefined {
  // Numbers sent as text match as well. Without attached information both become NaN, which equals
  // no status, so the letter gets no heading.
  const [family, status] = [Number(attachedinfo?.type), Number(attachedinfo?.status)]
  // Stands before the checks of the family because it holds for every one of them. The letter's
  // tips become the heading and its title the value.
  if (status === 8) return [tips, title]
  if (isGoods(family)) {
    if (status === 0 || status === 1) return ['付款金额', `¥${tips ?? UNKNOWN}`]
    if (status === 7) return ['退款金额', `¥${attachedinfo?.price ?? UNKNOWN}`]
    if (status === 2) return ['订单状态变动', '商品已发货']
  }
  // The same status differs by family: 2 is a payment for a ticket but a dispatch for goods.
  if (family === TICKET && status === 2) return ['付款金额', `¥${tips ?? UNKNOWN}`]
  if (family === TICKET && status === 3) return ['订单状态变动', '门票已核销']
}

/** What has become of an order. */
export function orderNews(letter: MailRecord): OrderNews {
  const { attachedinfo, updatetime } = letter
  const [family, status] = [Number(attachedinfo?.type), Number(attachedinfo?.status)]
  // The empty list lets head and value both be undefined where no heading applies.
  const [head, value] = headOf(letter) ?? []
  // The order's name comes first even when it is empty; at most one line with a time follows it.
  const lines: OrderNews['lines'] = [['订单详情', attachedinfo?.name ?? '']]
  if (status === 0 || (family === TICKET && status === 2)) lines.push(['支付时间', updatetime])
  if (family === TICKET && status === 3) lines.push(['核销时间', updatetime])
  if (status === 8) lines.push(['退款时间', updatetime])
  return { head, value, lines }
}
