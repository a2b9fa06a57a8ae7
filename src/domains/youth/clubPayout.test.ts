/*
 * Checks the faults found in a payout form and the request made from a valid one.
 */
import { expect, it } from 'vitest'
import { payoutFault, type PayoutForm, payoutRequest } from './clubPayout'

const payee = (qrcode: string) => ({ account: '', qrcode })
/**
 * Each case below changes this valid form, which asks for exactly the balance of 69.9.
 */
const complete: PayoutForm = {
  money: '69.9',
  mode: 2,
  payees: { 1: payee(''), 2: payee('/code.png') },
  captcha: '123456',
  remarks: '',
}

// The first fault wins, in the order amount, way, code picture, captcha: 69.91 without a way
// chosen is reported as over the balance, and a missing way hides the empty captcha.
it.each([
  [{}, ''],
  [{ money: '' }, '请输入提现金额'],
  [{ money: '0' }, '提现金额应大于0'],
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

it('names an account to Alipay alone, and the code of the chosen way', () => {
  const payees = {
    1: { account: '138', qrcode: '/a.png' },
    2: { account: '138', qrcode: '/b.png' },
  }
  const requestBy = (mode: number) => payoutRequest('7', { ...complete, payees, mode })
  expect(requestBy(1)).toMatchObject({ club_id: '7', mode: 1, account: '138', qrcode: '/a.png' })
  expect(requestBy(2)).toMatchObject({ mode: 2, account: '', qrcode: '/b.png' })
})
