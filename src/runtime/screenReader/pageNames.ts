import { tabBar, windowDefaults } from '@/pageTable'
import type { OpenPage } from '../pages.ts'

/** What pages are called that show no title, or one that they read first. */
const NAMES: Record<string, string> = {
  'packageA/activity/activity-detail': '活动详情',
  'packageA/activity/competition-detail': '赛事详情',
  'packageA/coach/course': '课程详情',
  'packageA/gym/course/details': '课程详情',
  'packageA/gym/ticket/detail': '门票详情',
  'packageA/live/player': '直播',
  'packageA/live/pusher': '直播',
  'packageA/market-activity/lottery_share': '抽奖',
  'packageA/matching/venue-select': '选择场馆',
  'packageA/upgrade-popup': '新版本',
  'packageB/club/detail': '俱乐部详情',
  'packageC/community/search': '搜索',
  'packageC/constitution/permission-checker': '权限',
  'packageC/constitution/run-detail': '运动记录',
  'packageC/constitution/run-detail-chart': '运动图表',
  'packageC/constitution/run-step-detail': '步频',
  'packageC/constitution/school-msg-detail': '消息详情',
  'packageC/constitution/user-help': '跑步帮助',
  'packageC/topic/ranking': '话题大神榜',
  'packageD/onetoonetalk/onetoonetalk': '聊天',
  'packageD/onetoonetalk/play-video': '视频',
  'packageE/entrancearea/achievement/achievement-detail': '成就详情',
  'packageE/info/hobby': '运动爱好',
  'packageE/login/forget': '忘记密码',
  'packageE/login/login': '登录',
  'packageE/login/logon': '完善资料',
  'packageE/mall/classificationlist/classificationlist': '商品分类',
  'packageE/webview/webview': '网页',
  'teenagers/coach-detail': '教练详情',
  'teenagers/training/training-base-intro': '训练基地',
}

/** What a screen reader calls a page: what it has called itself, or else its subject. */
export function pageName({ path, title, row }: Pick<OpenPage, 'path' | 'title' | 'row'>): string {
  const usual = row.title ?? windowDefaults.title
  if (title && title !== usual) return title
  return NAMES[path] ?? tabBar.find((tab) => tab.path === path)?.text ?? usual
}
