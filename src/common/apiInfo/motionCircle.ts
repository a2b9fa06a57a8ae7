import { labelled, optional, paging } from './fields'
import type { ApiGroup } from './types'

export const MotionCircle = {
  BannerList: {
    url: '/home/slides/read',
    desc: 'Banner 图',
    params: { id: { require: true, default: 3 } },
    autoAlert: false,
  },
  Recomment: {
    url: '/home/article/hotLists',
    desc: '推荐',
    params: {
      ...paging(),
      type: { desc: '空为 所有，3: 俱乐部' },
      club_type: { desc: '空为 所有，3: 俱乐部' },
      ...optional('club_id', 'topic_id', 'keyword'),
    },
  },
  Follow: {
    url: '/home/article/attentionLists',
    desc: '关注',
    params: {
      ...paging(),
      type: { default: 0, desc: '类型：0 用户类型 ；3 俱乐部类型' },
      keyword: {},
    },
    needLogin: true,
  },
  Publish: {
    url: '/home/article/setArticle',
    desc: '发布动态',
    data: {
      title: {},
      content: { require: true },
      type: labelled('动态类型'),
      display_level: { require: true, default: 0 },
      photo_urls: { default: 0 },
      video_path: {},
      more: { desc: '更多信息，存储草稿信息' },
      ...optional('province_code', 'city_code', 'district_code', 'province', 'city'),
      ...optional('district', 'address_name', 'longitude', 'latitude'),
      club_id: { require: true },
      topic_id: { require: true },
      instructor_id: {},
    },
  },
  SearchByTopic: {
    url: '/home/article_topic/lists',
    params: { ...paging(30), ...optional('keyword', 'category_id', 'is_recommend') },
  },
  TopicTypeList: { url: '/home/article_topic/cateLists' },
  SearchByCourse: { url: '/home/Course/lists', params: { ...paging(), keyword: {} } },
  SearchByUser: { url: '/home/Index/searchUser', params: { ...paging(), keyword: {} } },
  NewTopic: {
    url: '/home/article_topic/setArticleTopic',
    desc: '创建话题',
    data: { name: labelled('话题名称') },
  },
} satisfies ApiGroup
