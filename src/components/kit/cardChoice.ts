import { defineComponent, type PropType } from 'vue'
import type { ChoiceCard } from '@/domains/venues/choiceCard'

const NOTHING = -1
const CLEARED = -10
const PRESELECTION_DELAY = 100

/** What both lists of member cards do: one card is chosen, a second tap takes the choice back. */
export const cardChoice = defineComponent({
  props: {
    list: { type: Array as PropType<ChoiceCard[]>, default: () => [] },
    title: { type: String, default: '' },
    /** Comes back with every event, so that one handler can serve several lists. */
    field: { type: String, default: '' },
    /** The row that is chosen from the start. */
    index: { type: Number, default: CLEARED },
    hideHook: Boolean,
    hideSelect: Boolean,
    showRecharge: Boolean,
    rechargeTitle: { type: String, default: '充值' },
  },
  emits: ['change', 'recharge'],
  data: () => ({ selectIndex: NOTHING }),
  mounted() {
    if (this.index >= 0) setTimeout(() => this.handleSelect(this.index), PRESELECTION_DELAY)
  },
  methods: {
    handleSelect(index: number) {
      this.selectIndex = index === this.selectIndex ? CLEARED : index
      this.report('change', index)
    },
    handleRecharge(index: number) {
      this.report('recharge', index)
    },
    report(event: 'change' | 'recharge', tapped: number) {
      const { field, selectIndex: index, list } = this
      this.$emit(event, this, { field, index, item: list[tapped] })
    },
  },
})
