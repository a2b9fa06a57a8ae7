/*
 * Lists what the user page links to, in four groups of label and target page. The first two groups
 * go through `pictured`, which adds an icon and the address of a picture on the configured
 * website; the other two are plain text entries. The legal documents get their page from
 * `legalDocumentPage` instead of a written path.
 */
import settings from '@settings'
import type { IconName } from '@/look/icons'
import { legalDocumentPage } from '@/pageKit/legalDocuments'

interface Entry {
  label: string
  page: string
}

interface PicturedEntry extends Entry {
  picture: string
  /** Stands in for the picture. */
  icon: IconName
}

/**
 * Takes the bare file name of the picture: 'menu_order' becomes "/user/menu_order.png" below
 * `settings.website`. The icon is required, so each pictured entry has something to show in its
 * place.
 */
const pictured = (label: string, picture: string, icon: IconName, page: string): PicturedEntry => ({
  label,
  page,
  icon,
  picture: `${settings.website}/user/${picture}.png`,
})

/** What the member's own sport has come to. */
export const tools = [
  pictured('运动统计', 'block_statistics', 'chart-bar', '/packageC/constitution/run-statistic'),
  pictured('运动等级', 'block_level', 'trophy', '/packageE/sports-grade'),
  pictured('成绩档案', 'block_score', 'clipboard-list', '/packageE/info/sportfiles'),
  pictured('健康数据', 'block_data', 'heartbeat', '/packageE/health-data'),
]

export const services = [
  pictured('我的订单', 'menu_order', 'receipt', '/packageE/order/list'),
  pictured('我的钱包', 'menu_wallet', 'wallet', '/packageE/entrancearea/wallet/wallet'),
  pictured('卡券中心', 'menu_cards', 'ticket', '/packageE/entrancearea/Kabaw/Kabaw'),
  pictured('我的人脸', 'menu_face', 'face-id', '/packageE/ai/addFace'),
  pictured('入驻认证', 'menu_settled', 'rosette-discount-check', '/packageE/settled/settled'),
  pictured('潮玩活动', 'menu_trendyplay', 'skateboarding', '/packageE/entrancearea/trendy/trendy'),
  pictured('赛事活动', 'menu_activity', 'medal', '/packageE/entrancearea/activity/activity'),
  pictured('地址管理', 'menu_address', 'map-pin', '/packageE/mall/address/address'),
]

/**
 * Typed as plain `Entry`: there is neither picture nor icon to draw here.
 */
export const links: Entry[] = [
  { label: '澜翎小程序', page: '/packageE/mpmpplatforms/applet' },
  { label: '商务合作', page: '/packageE/cooperate/cooperate' },
  { label: '帮助与反馈', page: '/packageE/help/help' },
]

export const documents: Entry[] = [
  { label: '用户协议', page: legalDocumentPage('UserAgreement') },
  { label: '隐私政策', page: legalDocumentPage('PrivacyPolicy') },
  { label: '第三方共享个人信息清单', page: legalDocumentPage('ThirdPartyAdk') },
]
