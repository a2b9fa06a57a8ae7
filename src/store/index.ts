import { createStore } from 'vuex'
import { setBadge } from '@/runtime/badge'
import { platformAddress } from '@/common/tool/outsideAddress'
import { openPage, switchTab } from '@/runtime/pages'
import { common } from './modules/common'
import { mall } from './modules/mall'

interface Invitation {
  fromUsername: string
}

interface PushMessage {
  payload?: { pathType?: string | number; url?: string }
}

function startState() {
  return {
    runinfo: '' as unknown,
    /** {index: 1} asks the home tab for its second view. */
    indexinfo: '' as '' | { index: number },
    hasLogin: false,
    loginProvider: '',
    nickname: '',
    signature: '',
    gender: '',
    avatar: '/static/detault-avatar.png',
    openid: undefined as string | undefined,
    receiveMessage: {},
    loginStateChanged: {},
    sendMessageResponse: {},
    retractMessage: {},
    pushMessage: {} as PushMessage,
    receiveMessageTransparent: undefined as unknown,
    receiveMessageRefresh: undefined as unknown,
    friendInvitiaon: [] as Invitation[],
    newFriendInvitiaon: 0,
    receiveApplyJoinGroupApproval: [] as unknown[],
    newReceiveApplyJoinGroupApproval: 0,
  }
}

export type RootState = ReturnType<typeof startState>

/** A mutation that sets one field. */
function setter<Field extends keyof RootState>(field: Field) {
  return (state: RootState, value: RootState[Field]) => {
    state[field] = value
  }
}

/** The state that pages share while the app runs; every page reaches it as `$store`. */
export const store = createStore<RootState>({
  state: startState,
  mutations: {
    setRuninfo: setter('runinfo'),
    setIndexinfo: setter('indexinfo'),
    setOpenid: setter('openid'),
    setLoginProvider: setter('loginProvider'),
    setNickname: setter('nickname'),
    setGender: setter('gender'),
    setSignature: setter('signature'),
    setAvatar: setter('avatar'),
    setReceiveMessage: setter('receiveMessage'),
    setLoginStateChanged: setter('loginStateChanged'),
    setSendMessageResponse: setter('sendMessageResponse'),
    setNewFriendInvitiaon: setter('newFriendInvitiaon'),
    setMessageRetract: setter('retractMessage'),
    setReceiveMessageTransparent: setter('receiveMessageTransparent'),
    setReceiveMessageRefresh: setter('receiveMessageRefresh'),

    /** Keeps a push message and opens what it names. */
    updatePushMessage(state, message: PushMessage) {
      state.pushMessage = message
      const { pathType, url } = message.payload ?? {}
      const address = platformAddress(url)
      if (address && Number(pathType) === 1) switchTab(address).catch(console.log)
      if (address && Number(pathType) === 2) openPage(address).catch(console.log)
      setBadge(0)
    },

    login(state, provider: string) {
      state.hasLogin = true
      state.loginProvider = provider
    },

    logout(state) {
      state.hasLogin = false
      state.loginProvider = ''
      state.openid = undefined
      state.avatar = '/static/img/face.jpg'
    },

    /** Puts an invitation first; one person has one entry, the newest. */
    addFriendInvitiaonChange(state, invitation: Invitation) {
      const others = state.friendInvitiaon.filter(
        ({ fromUsername }) => fromUsername !== invitation.fromUsername,
      )
      state.friendInvitiaon = [invitation, ...others]
      state.newFriendInvitiaon += 1
    },

    setFriendInvitiaon(state, list: Invitation[]) {
      state.friendInvitiaon = list
      state.newFriendInvitiaon = list.length
    },

    addReceiveApplyJoinGroupApproval(state, item: unknown) {
      state.receiveApplyJoinGroupApproval.unshift(item)
      state.newReceiveApplyJoinGroupApproval += 1
    },

    setReceiveApplyJoinGroupApproval(state, list: unknown[]) {
      state.receiveApplyJoinGroupApproval = list
      state.newReceiveApplyJoinGroupApproval = list.length
    },
  },
  actions: {
    /** Brings a chat message into the form that the chat sends. */
    async submitChatMsg({ state }, message: { msgType: string; path?: string }) {
      if (!state.hasLogin) throw '请先登录'
      const { msgType, ...content } = message
      return ['text', 'image', 'voice', 'file'].includes(msgType) ? content : message
    },
    async checkCurrentIMUser() {},
    async updateMyAvatar(_context, payload: { imgPath?: string }) {
      return payload
    },
  },
  modules: { Common: common, mall },
})
