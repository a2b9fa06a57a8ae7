/*
 * Checks, for both providers, that a payment settles its order a single time and that order
 * information is accepted only unaltered and from its own provider.
 */
import { describe, expect, it, vi } from 'vitest'
import { completePayment, orderInformation } from './payments.ts'

describe.each(['wxpay', 'alipay'] as const)('a payment by %s', (provider) => {
  it('marks its order as paid, once', () => {
    const onPaid = vi.fn()
    const information = orderInformation(provider, 12.5, onPaid)
    expect(completePayment(provider, information).transaction).toMatch(provider)
    expect(() => completePayment(provider, information)).toThrow('已支付')
    expect(onPaid).toHaveBeenCalledOnce()
  })

  it('is refused when its information was changed or belongs to another provider', () => {
    const onPaid = vi.fn()
    const information = orderInformation(provider, 12.5, onPaid)
    // One provider gets a text and the other a record, so the nonce is swapped in either form
    // while the old signature stays.
    const changed =
      typeof information === 'string'
        ? information.replace(/noncestr=\w+/, 'noncestr=other')
        : { ...information, noncestr: 'other' }
    expect(() => completePayment(provider, changed)).toThrow('无效')
    // The signature still fits here, so the provider's name alone causes the refusal.
    expect(() => completePayment('card', information)).toThrow('无效')
    expect(onPaid).not.toHaveBeenCalled()
  })
})
