/*
 * Checks what a letter about an order says, which page a letter opens and which kinds the mail box
 * shows. One helper fills in a whole record, so that each case names just the values it depends
 * on.
 */
import { expect, test } from 'vitest'
import { isShown, letterPage, orderNews, type MailRecord } from './letter'

const letter = (values: Partial<MailRecord>): MailRecord => ({
  type: 1,
  title: '标题',
  tips: '75.00',
  creatime: '',
  updatetime: '05-18 09:05',
  readtime: '',
  ...values,
})

// The letter's tips hold 75.00 and the order's price 60.00, so the figure shows which of them a
// heading took. A head of one blank means that neither head nor value was given.
test.each([
  { family: 1, status: 0, head: '付款金额 ¥75.00', line: '支付时间' },
  { family: 3, status: 1, head: '付款金额 ¥75.00', line: undefined },
  { family: 1, status: 7, head: '退款金额 ¥60.00', line: undefined },
  { family: 1, status: 2, head: '订单状态变动 商品已发货', line: undefined },
  { family: 4, status: 2, head: '付款金额 ¥75.00', line: '支付时间' },
  { family: 4, status: 3, head: '订单状态变动 门票已核销', line: '核销时间' },
  { family: 2, status: 8, head: '75.00 标题', line: '退款时间' },
  { family: 2, status: 3, head: ' ', line: undefined },
])('An order of family $family and status $status says $head', ({ family, status, head, line }) => {
  const attachedinfo = { type: family, status, price: '60.00', name: '球场' }
  const news = orderNews(letter({ attachedinfo }))
  expect(`${news.head ?? ''} ${news.value ?? ''}`).toBe(head)
  expect(news.lines[0]).toEqual(['订单详情', '球场'])
  // Undefined here means that no line follows the order's name.
  expect(news.lines[1]?.[0]).toBe(line)
})

test('Of the letters about the account only a request to bind it leads on', () => {
  const request = letter({ type: 4, title: '场馆要求绑定您的账号', attachedinfo: { id: 1 } })
  expect(letterPage(request)).toBe('/packageB/bindingconfirm/bindingconfirm?id=1')
  expect(letterPage({ ...request, title: '密码已修改' })).toBeUndefined()
  // Type 3 has no page, which is what hides it.
  expect([4, 3].map((type) => isShown(letter({ type })))).toEqual([true, false])
})
