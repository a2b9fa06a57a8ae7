import settings from '@settings'
import { labelled, list, optional, paging } from './fields'
import type { ApiGroup } from './types'

export const Base = {
  Sport: { url: '/sport/lists', desc: '运动项目列表' },
  FileUpload: { url: '/user/upload/uploader', desc: '文件上传' },
  Weather: {
    url: settings.weatherUrl,
    params: {
      city: { require: true, default: '澄屿' },
      province: { require: true, default: settings.homeProvince },
    },
  },
  HotSearch: { url: '/home/Index/hotKeyword' },
  GetReisterUserList: {
    url: '/user/Follow/bookList',
    data: { phoneList: list('列表不能为空', '手机号') },
  },
  CommentList: {
    url: '/home/comment/lists',
    desc: '评论列表',
    params: {
      id: labelled('动态ID'),
      ...paging(),
      type: { require: true, default: 1 },
      sort: { require: true, default: 'like' },
      parent_id: {},
    },
  },
  CommentPublish: {
    url: '/home/comment/setComment',
    desc: '发表评论',
    data: {
      id: labelled('详情ID'),
      user_id: {},
      content: labelled('评论内容'),
      reply_id: {},
      parent_id: {},
      type: { require: true, default: 1 },
    },
  },
  CommentFollow: {
    url: '/home/comment/setLike',
    desc: '体育快讯 - 评论点赞、收藏操作',
    data: {
      type: { ...labelled('类型'), default: 1 },
      comment_id: labelled('评论ID'),
      comment_type: { require: true, default: 1 },
    },
  },
  CommentFollowCancel: {
    url: '/home/comment/cancelLike',
    desc: '体育快讯 - 评论点赞、收藏操作',
    data: {
      type: { ...labelled('类型'), default: 1 },
      comment_id: labelled('评论ID'),
      comment_type: { require: true, default: 1 },
    },
  },
  CommentDelete: {
    url: '/home/comment/delete',
    desc: '删除评论',
    data: { comment_id: labelled('评论ID'), comment_type: { require: true, default: 1 } },
  },
  TipOffsList: { url: '/home/report/lists' },
  PublishDynamicPower: { url: '/home/article/verifySend', needLogin: true },
  Slides: {
    url: '/home/slides/read',
    params: { id: { require: true, default: 1 } },
    autoAlert: false,
  },
  Version: {
    url: `${settings.wwwHost}/api/common/lastversion`,
    params: { platform: { default: 'android' } },
    autoAlert: false,
  },
  VoteList: { url: '/home/vote/lists', params: optional('object_id', 'relate_type') },
  VoteDetail: { url: '/home/vote/detail', params: optional('id') },
} satisfies ApiGroup
