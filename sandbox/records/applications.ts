import { refuse } from '../answers.ts'
import type { Values } from '../call.ts'
import { Collection } from './collection.ts'
import type { Member } from './members/members.ts'
import { photo } from './pictures.ts'
import { moment } from './seeded.ts'

export const ReviewStatus = { rejected: -1, pending: 0, approved: 1 } as const

/** What members apply for, with the page that submits a rejected application again. */
export const applicationKinds = {
  star: { name: '翎翎达人', page: 'Sporter' },
  instructor: { name: '教练', page: '' },
  supplier: { name: '供应商', page: 'SupplierSettled' },
  club: { name: '协会', page: 'AssociationSettled' },
  venue: { name: '场馆', page: 'VenueSettled' },
  place: { name: '场地', page: 'VenueRent' },
  social_instructor: { name: '社会指导员', page: '' },
} as const

export type ApplicationKind = keyof typeof applicationKinds

/** A member's application for a role on the platform. */
export interface Application {
  id: number
  member_id: number
  kind: ApplicationKind
  status: number
  fail_reason: string
  /** As the form sent them. */
  values: Values
  create_time: string
}

const region = {
  province: '浙江省',
  city: '澄屿市',
  district: '临港区',
  province_code: '330000',
  city_code: '330900',
  district_code: '330902',
}
const contact = { contact: '林晓翎', phone_number: '13800000001' }
const idCard = ['/pictures/school/idcard-01.png', '/pictures/school/idcard-02.png']

const REJECTED: [ApplicationKind, reason: string, Values][] = [
  [
    'star',
    '专业证明不清晰，请重新上传',
    {
      ...region,
      name: '林晓翎',
      id_type: 1,
      id_number: '330902199206150020',
      organization: '海岸线跑团',
      title: '国家二级运动员',
      project: 8,
      explain: '带领跑团完成三届环岛半程马拉松。',
      auth: [photo('poster', 1), ...idCard],
      type: 1,
    },
  ],
  [
    'supplier',
    '请补充服务案例照片',
    {
      ...region,
      ...contact,
      image_list: [photo('stadium', 450)],
      location: '海天大道 618号',
      type: 2,
      price: '1200',
      price_type: '1',
      title: '赛事跟拍与短片剪辑',
      describe: '两名摄影师全程跟拍，次日交付精选照片。',
    },
  ],
  [
    'venue',
    '营业执照与场馆名称不一致',
    {
      ...region,
      ...contact,
      image_list: [photo('badminton', 451), photo('gym', 452)],
      venue_name: '海风羽毛球馆',
      longitude: 122.1142,
      latitude: 30.0192,
      location: '澄屿市临港区新桥路 91号',
      address: '海风羽毛球馆',
      landmark: { id: 1, mark_name: '澄屿市体育中心' },
      venue_type: 3,
      has_field: 1,
      company: '澄屿海风体育有限公司',
      max_number: 80,
      facility_list: ['停车场', '淋浴'],
      service_list: ['教练服务'],
      license: [photo('poster', 2)],
      auth: idCard,
    },
  ],
  [
    'place',
    '场地照片与描述不符',
    {
      ...region,
      ...contact,
      image_list: [photo('city', 453)],
      location: '澄屿市临港区千岛路 152号',
      address: '云帆购物中心',
      longitude: 122.1992,
      latitude: 29.9965,
      floors: 1,
      floor: '3层',
      rent_type: 1,
      venue_type: 1,
      shop_attrs: 1,
      operating: 1,
      mer: [],
      area: '260',
      wide: '13',
      high: '4.2',
      deep: '20',
      price: '9800',
      price_type: '1',
      pledge_model: '押二付三',
      tenancy: '两年起租，免租一个月',
      property: '6',
      title: '商场三楼运动空间出租',
      describe: '层高四米二，适合瑜伽、舞蹈和小型健身工作室。',
      fac: [],
    },
  ],
  [
    'club',
    '请上传加盖公章的机构证明',
    {
      ...region,
      imgs: JSON.stringify([photo('sea', 454)]),
      club_name: '澄屿市桨板运动协会',
      avatar: photo('sea', 455),
      type: 2,
      administrative: 2,
      longitude: 122.2246,
      latitude: 29.9782,
      location: '澄屿市临港区滨海路 199号',
      address: '帆影水上运动基地',
      mail: 'sup@chengyu.example',
      admin_name: '林晓翎',
      admin_ID: '330902199206150020',
      admin_phone: '13800000001',
      dues: '',
      project: 18,
      explain: '推广桨板运动，组织公开水域安全培训。',
      agency_prove: photo('poster', 3),
      idcard_front: idCard[0],
      idcard_reverse: idCard[1],
    },
  ],
]

export const applications = new Collection<Application>(() =>
  REJECTED.map(([kind, fail_reason, values], index) => ({
    member_id: 1,
    kind,
    // Clubs and associations are corrected while their review is still open.
    status: kind === 'club' ? ReviewStatus.pending : ReviewStatus.rejected,
    fail_reason,
    values,
    create_time: moment(-8 + index, '15:20'),
  })),
)

/** One of the member's applications; others are refused. */
export function ownApplication(member: Member, id: number): Application {
  const application = applications.get(id)
  return application?.member_id === member.id ? application : refuse('没有找到该申请')
}

/** The member's applications that wait to be corrected. */
export const rejectedApplications = (member: Member) =>
  applications.filter((one) => one.member_id === member.id && one.fail_reason)

/** The to-do that asks for another submission. */
export const todoRow = (application: Application) => ({
  id: application.id,
  object_id: application.id,
  object_type: applicationKinds[application.kind].name,
  title: `您的${applicationKinds[application.kind].name}申请未通过审核`,
  content: application.fail_reason,
  status: application.status,
  fail_url: applicationKinds[application.kind].page,
  params: [],
  create_time: application.create_time,
})
