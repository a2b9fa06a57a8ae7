/*
 * Builds the sections of things one can apply for as plain data, once, when the module loads.
 * `entry` turns a picture number and a page path into full addresses, and `organisation` wraps it
 * for the units that share one form page. Entries that lead to the same page differ by the query
 * in their route.
 */
import settings from '@settings'
import { pageAddress } from '@/runtime/address'

export interface SettleEntry {
  name: string
  tip: string
  picture: string
  route: string
}

interface SettleSection {
  title: string
  entries: SettleEntry[]
}

/**
 * `page` is given without its leading slash, which is added here. Picture 1 ends in
 * `/packageE/settled/1.png`; an entry that spreads the result and sets `picture` itself, as the
 * students' one does, makes the number passed here irrelevant.
 */
const entry = (
  name: string,
  tip: string,
  picture: number,
  page: string,
  query: Record<string, unknown> = {},
): SettleEntry => ({
  name,
  tip,
  picture: `${settings.website}/packageE/settled/${picture}.png`,
  route: pageAddress(`/${page}`, query),
})

const STAFF_TIP = '员工健康管理丨福利发放 丨活动举办'

/**
 * The title goes into the query too, so type 2 leads to the page with both `type` 2 and its title.
 */
const organisation = (type: number, title: string, picture: number, tip = STAFF_TIP) =>
  entry(title, tip, picture, 'packageE/settled/gov-enterprise', { type, title })

const CERTIFICATION = 'packageC/constitution/school-authentication'

/** What one can apply for, in the order of the page. */
export const settleSections: SettleSection[] = [
  {
    title: '商业合作',
    entries: [
      entry('场馆服务', '管理系统0费率丨海量客流丨定制功能', 1, 'packageE/settled/venue'),
      entry('教练服务', '平台资源倾斜丨时间管理丨课程提醒', 2, 'packageE/settled/coach'),
    ],
  },
  {
    title: '企事业单位合作',
    entries: [
      organisation(2, '政府单位', 10),
      organisation(3, '事业单位', 11),
      organisation(1, '企业', 6, '员工健康管理丨福利发放丨活动举办'),
    ],
  },
  {
    title: '院校合作',
    entries: [
      organisation(4, '中小学院校', 12),
      organisation(5, '职教院校', 5),
      entry('市民入校', '"市民入校"校园开放点此入驻', 17, 'packageE/settled/smrx', {
        type: 4,
        title: '市民入校',
      }),
    ],
  },
  {
    title: '社团合作',
    entries: [
      entry('俱乐部', '成员管理丨活动发布丨线上加入', 3, 'packageE/settled/club/club', { type: 1 }),
      entry('协会', '协会推广丨协会管理丨赛事发布', 4, 'packageE/settled/club/club', { type: 2 }),
    ],
  },
  {
    title: '认证中心',
    entries: [
      entry('实名认证', '使用澜翎运动平台服务的基础认证', 7, 'packageE/setting/realName'),
      {
        ...entry('学生认证', '校园运动丨会员优惠丨线上选课', 0, CERTIFICATION, { type: 1 }),
        picture: settings.studentCertificationPicture,
      },
      entry(
        '社会指导员认证',
        '证书升级丨平台优惠丨线上发布',
        8,
        'packageE/settled/social-instructor',
      ),
      entry('教师认证', '课程发布丨学生管理丨智慧校园', 13, CERTIFICATION, { type: 2 }),
    ],
  },
]
