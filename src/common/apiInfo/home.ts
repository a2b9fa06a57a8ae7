import type { ApiGroup } from './types'

export const Home = {
  RecommentVenues: {
    url: '/home/Venue/searchVenues',
    desc: '推荐场馆',
    params: {
      project: { default: 0 },
      page: { default: 1 },
      size: { default: 2 },
      longitude: { default: 0 },
      latitude: { default: 0 },
      is_recommend: { default: 1 },
      sort: { default: 4 },
      keyword: {},
    },
  },
  RecommentMatchList: {
    url: '/home/index/hotMatchList',
    desc: '推荐赛事列表',
    params: { page: { default: 1 }, size: { default: 3 } },
  },
  Region: { url: '/home/region/treeLists', desc: '获取地区列表' },
} satisfies ApiGroup
