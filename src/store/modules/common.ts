import type { Module } from 'vuex'
import { ApiCaller } from '@/common/ApiCaller'
import type { StoreRequest } from '@/service/wrapper/storePath'

type Kept = Record<string, unknown>

interface Content {
  stateName: string
  content: unknown
}

/** Answers that services keep under a name while the app runs. */
export const common: Module<Kept, unknown> = {
  namespaced: true,
  state: () => ({ isLoading: false }),
  mutations: {
    keep(state, { stateName, content }: Content) {
      state[stateName] = content
    },
    forget(state) {
      for (const name of Object.keys(state)) if (name !== 'isLoading') delete state[name]
    },
  },
  actions: {
    onHttpGetApi: ({ commit }, request: StoreRequest) => send('get', request, commit),
    onHttpPostApi: ({ commit }, request: StoreRequest) => send('post', request, commit),
    setContent: ({ commit }, content: Content) => commit('keep', content),
    setContentByLike({ commit, state }, { stateName, content }: Content) {
      for (const name of Object.keys(state)) {
        if (name.startsWith(stateName)) commit('keep', { stateName: name, content })
      }
    },
    clearn: ({ commit }) => commit('forget'),
  },
}

/** Every answer but a successful one rejects; a successful one is kept and returned. */
async function send(
  method: 'get' | 'post',
  { apiInfo, stateName, params, data }: StoreRequest,
  commit: (mutation: string, content: Content) => void,
): Promise<unknown> {
  const answer = await ApiCaller.__CallApi(method, apiInfo, { params, data })
  if (stateName) commit('keep', { stateName, content: answer })
  return answer
}
