// @vitest-environment happy-dom
import { createApp, defineComponent, h, nextTick, reactive } from 'vue'
import { beforeEach, expect, it, vi } from 'vitest'
import { elementBox } from '@/runtime/elements'
import { bus } from '@/runtime/bus'
import reinfolist from './reinfolist.vue'

vi.mock('@/runtime/elements')
vi.mock('@/domains/feed/ReInfoItem.vue', () => ({
  default: defineComponent({
    props: { item: { type: Object, required: true } },
    render() {
      return h('i', this.item.id)
    },
  }),
}))

/** Every card is as high as the others. */
const measure = vi.mocked(elementBox)
beforeEach(() => {
  measure.mockReset()
  measure.mockImplementation(async (scope, selector) => {
    await nextTick()
    const height = scope.$el.querySelector(selector).querySelectorAll('i').length * 100
    return { height } as Awaited<ReturnType<typeof elementBox>>
  })
})

const items = (...ids: number[]) => ids.map((id) => ({ id, infotype: 1 }))

function showFlow(infolist: { id: number; infotype?: number }[]) {
  const props = reactive({ infolist, addTime: 0, visible: true })
  const element = document.createElement('div')
  const app = createApp({ render: () => h(reinfolist, props) })
  app.mount(element)
  const column = (name: string) => element.querySelector(`.info-list__${name}`)!.textContent
  return { app, props, columns: () => [column('left'), column('right')] }
}

it('puts each card under the shorter column, and only items of a known kind', async () => {
  const { columns } = showFlow([...items(1, 2), { id: 9 }, ...items(3, 4, 5)])
  await vi.waitFor(() => expect(columns()).toEqual(['135', '24']))
})

it.each([
  ['a further page leaves the cards where they are', items(1, 2, 3, 4), ['13', '24']],
  ['other items are laid out anew', items(7, 8, 9), ['79', '8']],
  ['a longer list of other items, too', items(6, 7, 8, 9), ['68', '79']],
  ['a shorter list starts over', items(2, 3), ['2', '3']],
])('%s', async (_name, next, expected) => {
  const { columns, props } = showFlow(items(1, 2, 3))
  await vi.waitFor(() => expect(columns()).toEqual(['13', '2']))
  props.infolist = next
  await vi.waitFor(() => expect(columns()).toEqual(expected))
})

it('waits while it is hidden, and goes on when the page returns or is refreshed', async () => {
  measure.mockResolvedValue(undefined)
  const [above, below] = [showFlow(items(1)), showFlow(items(2))]
  await vi.waitFor(() => expect(measure).toHaveBeenCalledTimes(4))
  expect(below.columns()).toEqual(['', ''])

  above.app.unmount()
  measure.mockResolvedValue({ height: 0 } as never)
  bus.emit('reInfoRefresh')
  await vi.waitFor(() => expect(below.columns()).toEqual(['2', '']))

  measure.mockResolvedValue(undefined)
  below.props.visible = false
  below.props.infolist = items(2, 3)
  await nextTick()
  measure.mockResolvedValue({ height: 0 } as never)
  below.props.visible = true
  await vi.waitFor(() => expect(below.columns()).toEqual(['2', '3']))
})
