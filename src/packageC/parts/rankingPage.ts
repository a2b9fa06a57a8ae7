import { h } from 'vue'
import RunkMoreList from '@/components/RunkMoreList.vue'
import { definePage } from '@/pageKit/definePage'
import type { PageQuery } from '@/runtime/address'
import { bus } from '@/runtime/bus'
import { requestPermission } from '@/runtime/permissions'

const STEPS = 1

/** Makes a page with a whole ranking; that of a school measures `rankType`: 1 steps, 2 distance. */
export const rankingPage = (rankType?: number) =>
  definePage({
    data: () => ({ type: 0 }),
    load({ type }: PageQuery) {
      this.type = Number(type) || 0
      if (rankType === STEPS) void requestPermission('steps')
    },
    reachBottom() {
      bus.emit('rankLoadMore', { type: this.type })
    },
    render() {
      return this.type ? h(RunkMoreList, { type: this.type, rankType }) : undefined
    },
  })
