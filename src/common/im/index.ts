import { createStore } from 'vuex'

/** The chat store; it stays silent until the chat itself is part of the app. */
export const im = createStore({
  mutations: {
    init() {},
    updateFront(_state, _front: boolean) {},
    updateToken() {},
    logout() {},
  },
})
