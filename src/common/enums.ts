interface EnumItem {
  value: number
  desc: string
}

type EnumTable = Record<string, EnumItem>

/** What an order buys. */
export const ORDER_TYPE = {
  CLUB_JOIN: { value: 27, desc: '俱乐部&协会会费' },
  VENUE_GRADE: { value: 28, desc: '场馆班课' },
  CLUB_PACKAGE: { value: 29, desc: '俱乐部&协会课程' },
  T_CAMP: { value: 30, desc: '青少年训练营' },
  T_CLUB_MEMBER: { value: 31, desc: '青少年俱乐部' },
  T_MATCH: { value: 32, desc: '青少年赛事' },
  T_COURSE: { value: 33, desc: '青少年课程' },
  INSTRUCTOR_CARD: { value: 34, desc: '教练会员卡' },
  ACTIVITY: { value: 35, desc: '活动' },
  VENUE_TICKET: { value: 36, desc: '入场券' },
  GROUPBUY: { value: 37, desc: '拼团' },
  VENUE_FLASH: { value: 38, desc: '当面付' },
  FLASH_SALE: { value: 39, desc: '秒杀' },
  REBATE: { value: 40, desc: '返利' },
  VENUE_VIP: { value: 41, desc: '场馆VIP' },
  VENUE_VENDING_GOODS: { value: 42, desc: '场馆售货机商品' },
  VENUE_WATER: { value: 43, desc: '场馆淋浴' },
  MALL: { value: 44, desc: '自营商城' },
  VENUE_PERSONAL: { value: 45, desc: '场馆私教课' },
  VENUE_TEAM: { value: 46, desc: '场馆团课' },
  MARATHON: { value: 48, desc: '线上马拉松' },
  VENUE_SITE: { value: 49, desc: '订场地' },
  INSTRUCTOR: { value: 50, desc: '约教练' },
  MATCH: { value: 51, desc: '赛事' },
  DEF_MATCH: { value: 52, desc: '约赛' },
  VENUE_CARD: { value: 53, desc: '场馆会员卡' },
  INSTRUCTOR_GRADE: { value: 54, desc: '教练班课' },
  TRENDY_PLAY: { value: 55, desc: '潮玩' },
  INSTRUCTOR_PERSONAL: { value: 56, desc: '教练私教课' },
  INSTRUCTOR_TEAM: { value: 57, desc: '教练团课' },
  INTO_SCHOOL: { value: 58, desc: '市民入校' },
} satisfies EnumTable

/** Ways to pay, as the member reads them. */
export const PAY_TYPE = {
  ALIPAY: { value: 1, desc: '支付宝' },
  WXPAY: { value: 2, desc: '微信支付' },
  COIN: { value: 3, desc: '会员卡' },
  FUND: { value: 4, desc: '线下付款' },
  CARD: { value: 5, desc: '优惠券抵扣' },
} satisfies EnumTable

/** Ways to pay, as the back end names them. */
export const PAY_WAY = {
  ALIPAY: { value: 1, desc: 'alipay' },
  WXPAY: { value: 2, desc: 'wxpay' },
  COIN: { value: 3, desc: 'coin' },
  FUND: { value: 4, desc: 'fund' },
  CARD: { value: 5, desc: 'card' },
} satisfies EnumTable

const tables = { ORDER_TYPE, PAY_TYPE, PAY_WAY }

/** The text of a value of a table; nothing when the table lacks it. */
function getDescByValue(name: string, value: unknown): string | undefined {
  if (!Object.hasOwn(tables, name)) return ''
  const table: EnumTable = tables[name as keyof typeof tables]
  return Object.values(table).find((item) => item.value === value)?.desc
}

/** The tables that every page reaches as `$enum`. */
export const enums = { ...tables, getDescByValue }
