import { expect, it } from 'vitest'
import { payoutFault, type PayoutForm } from './clubPayout'

const payee = (qrcode: string) => ({ account: '', qrcode })
const complete: PayoutForm = {
  money: '69.9',
  mode: 2,
  payees: { 1: payee(''), 2: payee('/code.png') },
  captcha: '123456',
  remarks: '',
}

it.each([
  [{}, ''],
  [{ money: '' }, '请输入提现金额'],
  [{ money: '0' }, '提现金额格式不正确'],
  [{ money: '-5' }, '提现金额格式不正确'],
  [{ money: '1.234' }, '提现金额格式不正确'],
  [{ money: '.' }, '提现金额格式不正确'],
  [{ money: '69.91', mode: 0 }, '超出余额啦!'],
  [{ mode: 0, captcha: '' }, '请选择提现方式'],
  [{ mode: 1, captcha: '' }, '请上传收款二维码'],
  [{ captcha: '' }, '请填写验证码'],
])('a payout with %o: "%s"', (change, fault) => {
  expect(payoutFault({ ...complete, ...change }, 69.9)).toBe(fault)
})
