import { answerOf } from '../answers'
import { config } from '../config'
import { request } from '../request'
import { goBack, openPages, relaunch, rememberPage } from '@/runtime/pages'
import { hideLoading, showToast } from '@/runtime/prompts'

interface ContinuedPayment {
  pay_way: string | number
  method: string
  total_price: string | number
  orderid: string | number
  name: string
  zqid: string | number
}

interface NewPayment {
  pay_way: string | number
  method: string
  total_price: string | number
  payinfodata: Record<string, unknown>
}

/** The parameters with which an unpaid mall order is paid. */
export const ContinuePay = (payment: ContinuedPayment) =>
  paymentParameters('/mall/order/ContinuePay', { ...payment })

/** Creates a mall order and gives the parameters with which it is paid. */
export const getpayid = ({ payinfodata, ...payment }: NewPayment) =>
  paymentParameters('/mall/order/new_createorder', {
    optype: 1,
    ...payment,
    payinfodata: JSON.stringify(payinfodata),
  })

/**
 * A refused payment shows why on the page before, and its caller gets no answer. Where another page has
 * come meanwhile, that one stays and the caller gets nothing.
 */
async function paymentParameters(path: string, data: Record<string, unknown>) {
  const isStillHere = rememberPage()
  const answer = answerOf(await request.post(config.host + path, data))
  if (answer?.code === 0) {
    void showToast(answer.msg, 'none', 5000)
    if (!isStillHere()) return undefined
    hideLoading()
    void (openPages().length > 1 ? goBack() : relaunch('/pages/index/index'))
    return new Promise(() => {})
  }
  return data.pay_way === 'alipay' ? answer : answer?.data
}
