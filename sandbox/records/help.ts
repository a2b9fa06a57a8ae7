/*
 * Turns two text tables into the help categories and their questions, which are tied together by
 * the category number in the first cell of a question.
 */
import { table } from './table.ts'

interface HelpCategory {
  id: number
  /** 0: the platform's own. */
  venue_id: number
  name: string
  icon: string
}

interface HelpQuestion {
  id: number
  cate_id: number
  title: string
  /** Formatted text. */
  answer: string
}

/**
 * Cells are id, venue, name and icon. The ids are written out because questions refer to them; 21
 * and 22 belong to venue 3.
 */
const CATEGORIES = `
1|0|订单查询|order
2|0|场馆问题|venue
3|0|会员续费|member
4|0|物流查询|route
5|0|认证疑问|license
6|0|账号安全|lock
21|3|订场须知|clock
22|3|会员卡|card`

export const helpCategories: HelpCategory[] = table(CATEGORIES).map(([id, venue, name, icon]) => ({
  id: Number(id),
  venue_id: Number(venue),
  name: name!,
  icon: `/pictures/${icon}.png`,
}))

/**
 * Cells are category, title and answer. Questions are numbered by position, so a row put in the
 * middle renumbers those after it.
 */
const QUESTIONS = `
1|在哪里查看我的订单？|打开“我的”页，点击“我的订单”，即可按类型查看全部订单。
1|订单可以取消吗？|未支付的订单会在五分钟后自动取消；已支付的订单请在订单详情里申请退款。
1|支付成功但订单没有更新怎么办？|支付结果偶尔会延迟几分钟，请下拉刷新订单详情。超过十分钟仍未更新，请联系官方客服。
2|到场馆后如何核销？|在订单详情中出示入场二维码，由前台或闸机扫码即可。
2|场馆临时关闭怎么办？|场馆关闭时订单会原路退款，您也会收到服务通知。
3|超级会员如何续费？|在“我的会员”中选择时长后支付，新的时长会接在原有时长之后。
4|商品什么时候发货？|工作日 16:00 前付款的商品当天发货，之后的次日发货。
5|实名认证需要什么材料？|需要本人的身份证正反面照片，审核通常在一个工作日内完成。
21|可以提前几天订场？|可以提前七天订场，每天早上八点开放新的一天。
21|迟到会保留场地吗？|场地按预订时间开放和关闭，迟到的时间不会顺延。
22|会员卡可以转让吗？|会员卡仅限本人使用，不能转让。`

export const helpQuestions: HelpQuestion[] = table(QUESTIONS).map(
  ([category, title, answer], index) => ({
    id: index + 1,
    cate_id: Number(category),
    title: title!,
    answer: `<p>${answer}</p>`,
  }),
)
