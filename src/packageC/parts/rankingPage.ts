import { h } from 'vue'
import RunkMoreList from '@/components/RunkMoreList.vue'
import { Measure } from '@/domains/ranking/ranks'
import { definePage } from '@/pageKit/definePage'
import type { PageQuery } from '@/runtime/address'
import { bus } from '@/runtime/bus'
import { requestPermission } from '@/runtime/permissions'

/** Makes a page with a whole ranking; that of a school measures `rankType`, others begin with the steps. */
export const rankingPage = (rankType: number = Measure.steps) =>
  definePage({
    data: () => ({ type: 0 }),
    load({ type }: PageQuery) {
      this.type = Number(type) || 0
      if (this.type && rankType === Measure.steps) void requestPermission('steps')
    },
    reachBottom() {
      bus.emit('rankLoadMore', { type: this.type })
    },
    render() {
      return this.type ? h(RunkMoreList, { type: this.type, rankType }) : undefined
    },
  })
