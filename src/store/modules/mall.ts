import type { ActionContext, Module } from 'vuex'
import { goBack, rememberPage } from '@/runtime/pages'
import type { AddressPage, DeliveryAddress } from '@/service/MallService'
import { prompts } from '@/common/tool/prompts'
import { StoreHelper } from '../StoreHelper'

/** Loaded when it is first needed: the store belongs to the first screen, the services do not. */
const mallService = async () => (await import('@/service/MallService')).MallService

const emptyAddress = () => ({ is_default: 0, address: '', mobile: '', consignee: '' })

const emptyOrder = (buy_max_number = 0) => ({
  total: 1,
  coin: 0,
  buy_max_number,
  name: '',
  image: '',
  sku: '',
  remark: '',
})

function startState() {
  return {
    /** Where the order goes. */
    address: {} as Partial<DeliveryAddress>,
    addressInfo: {} as AddressPage,
    skuInfo: { stock: 1, sku_img: '', key_name: '' } as Record<string, unknown>,
    select_exchange_quantity: 1,
    /** The goods on show. */
    detail: {} as Record<string, unknown>,
    orderInfo: emptyOrder(10),
    /** The address being edited. */
    addressDetail: emptyAddress() as Partial<DeliveryAddress>,
  }
}

type State = ReturnType<typeof startState>
type Context = ActionContext<State, unknown>

const set = ({ commit }: Context, values: Partial<State>) =>
  commit('MUT_MALL_SET_KEY_VALUE', values)

const reloadAddresses = ({ dispatch }: Context) => dispatch('ACT_MALL_GET_ADDRESS_LIST')

/** What the mall's pages share between choosing goods and ordering them. */
export const mall: Module<State, unknown> = {
  namespaced: true,
  state: startState,
  mutations: {
    MUT_MALL_SET_KEY_VALUE: (state, values: Partial<State>) =>
      StoreHelper.setKeyValue(state, values),
  },
  actions: {
    ACT_MALL_SET_KEY_VALUE: (context, values: Partial<State>) => set(context, values),

    ACT_MALL_CLEAR_DATA: (context) =>
      set(context, {
        address: {},
        addressInfo: {},
        skuInfo: {},
        detail: {},
        select_exchange_quantity: 1,
        orderInfo: emptyOrder(),
        addressDetail: emptyAddress(),
      }),

    async ACT_MALL_GET_ADDRESS_LIST(context, asked: { page?: number; size?: number } = {}) {
      prompts.loading()
      try {
        const addressInfo = await (await mallService()).addressList({ ...asked })
        if (addressInfo.Condition) Object.assign(addressInfo.Condition, asked)
        set(context, { addressInfo })
      } finally {
        prompts.loadingHide()
      }
    },

    async ACT_MALL_SET_DEFAULT_ADDRESS(context, address_id: number) {
      prompts.loading()
      try {
        await (await mallService()).addressUpdateDefault(address_id)
        await reloadAddresses(context)
      } finally {
        prompts.loadingHide()
      }
    },

    async ACT_MALL_ADDRESS_DETAIL(context, id: number) {
      set(context, { addressDetail: await (await mallService()).addressDetail(id) })
    },

    async ACT_MALL_ADDRESS_DELETE(context, { item }: { index?: number; item: DeliveryAddress }) {
      if (!(await prompts.$confirm({ msg: '是否删除该地址' }))) return
      await (await mallService()).addressDelete(item.address_id!)
      await prompts.$toast('删除成功', 1500)
      await reloadAddresses(context)
    },

    /** Saves an address and leaves its page. What is saved stays so when the list fails to reload. */
    async ACT_MALL_ADDRESS_EDIT(context, address: DeliveryAddress) {
      const { id } = address
      const isStillHere = rememberPage()
      if (id) await (await mallService()).addressEdit({ ...address, address_id: id })
      else await (await mallService()).addressAdd({ ...address })
      await reloadAddresses(context).catch(() => {})
      await prompts.$toast(id ? '修改成功' : '添加成功', 1500)
      set(context, { addressDetail: emptyAddress() })
      if (isStillHere()) await goBack()
    },

    async ACT_MALL_GET_DEFAULT_ADDRESS(context) {
      if (context.state.address.address_id) return
      set(context, { address: (await (await mallService()).addressDefaultAddress()) ?? {} })
    },
  },
}
