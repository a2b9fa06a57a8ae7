// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { prompts as shown } from '@/runtime/prompts'
import { prompts } from './prompts'

it.each([true, false])(
  'goes on from a notice only when it was confirmed: %s',
  async (confirmed) => {
    const onOk = vi.fn()
    prompts.$alert({ msg: '报名已截止', okTitle: '我已经知道了', onOk })
    // The button text is cut to four characters, and the title falls back to the default.
    expect(shown.dialogs[0]).toMatchObject({ title: '提示', confirmText: '我已经知' })
    shown.dialogs[0]!.answer(confirmed)
    // `$alert` returns no promise to await, so a timer lets the dialog's answer reach `onOk`
    // first.
    await new Promise((done) => setTimeout(done))
    expect(onOk).toHaveBeenCalledTimes(confirmed ? 1 : 0)
  },
)
