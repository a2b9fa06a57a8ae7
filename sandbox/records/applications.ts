/*
 * Keeps members' applications for roles and carries them through review: filed as pending, and
 * once rejected, corrected and pending again. A table of kinds drives it all, giving for each kind
 * its name, its pages and the form fields that may be stored. Filing and correcting both pass the
 * form through that field list, so a form cannot set anything else. Seeds give the demo member and
 * three others applications in different states. The last functions turn an application into a
 * to-do, a link to its form or a school's account.
 */
import { refuse } from '../answers.ts'
import type { Values } from '../call.ts'
import { Collection } from './collection.ts'
import type { Member } from './members/members.ts'
import { photo } from './pictures.ts'
import { moment, Seeded } from './seeded.ts'

/**
 * Clubs use these numbers raised by one, so a change here also changes what clubStatus gives.
 */
export const ReviewStatus = { rejected: -1, pending: 0, approved: 1 } as const

interface ApplicationKind {
  name: string
  /** The route of the page that submits a rejected application again. */
  page: string
  /** Where the notice of a refusal leads. */
  form?: string
  /** What the applicant decides; the review state and whatever else a form may send is not stored. */
  fields: string[]
}

/**
 * Part of the field list of each kind; a name added here is stored for all of them.
 */
const REGION = 'province city district province_code city_code district_code'
/**
 * Joins the texts with a space and splits the whole again: 'a b' and 'c' give a, b and c. Names
 * must be parted by exactly one space, or an empty name gets into the list.
 */
const words = (...texts: string[]) => texts.join(' ').split(' ')

/** What members apply for. */
const kinds = {
  star: {
    name: '翎翎达人',
    page: 'Sporter',
    form: '/packageE/authentication/sporter/sporter',
    fields: words('name id_type id_number organization title project explain auth type', REGION),
  },
  instructor: {
    name: '教练',
    page: '',
    form: '/packageE/settled/coach',
    fields: words(
      'avatar teach sex name birth auth latitude longitude address_name address label mobile',
      'image_list phone_number height weight venue_id experience describe videos refund_hours',
      REGION,
    ),
  },
  supplier: {
    name: '供应商',
    page: 'SupplierSettled',
    form: '/packageE/settled/supplier/supplier',
    fields: words(
      'image_list location type price price_type title describe contact phone_number',
      REGION,
    ),
  },
  club: {
    name: '协会',
    page: 'AssociationSettled',
    form: '/packageE/settled/association/association',
    fields: words(
      'imgs club_name avatar administrative longitude latitude location address mail admin_name',
      'admin_ID admin_phone dues project explain agency_prove idcard_front idcard_reverse type',
      'join_type',
      REGION,
    ),
  },
  venue: {
    name: '场馆',
    page: 'VenueSettled',
    form: '/packageE/settled/venue',
    fields: words(
      'venue_name company max_number area contact phone_number venue_type location address',
      'longitude latitude has_field description image_list license auth facility_list',
      'service_list landmark',
      REGION,
    ),
  },
  place: {
    name: '场地',
    page: 'VenueRent',
    form: '/packageE/settled/rent/rent',
    fields: words(
      'image_list location address longitude latitude floors floor rent_type venue_type shop_attrs',
      'operating mer area wide high deep price price_type pledge_model tenancy property contact',
      'phone_number title describe fac',
      REGION,
    ),
  },
  social_instructor: {
    name: '社会指导员',
    page: '',
    fields: words('avatar name sex birthday level project explain', REGION),
  },
  school: {
    name: '市民入校',
    page: '',
    form: '/packageE/settled/smrx',
    fields: words(
      'type username mobile name logo region address longitude latitude card_imgs license_img',
      REGION,
    ),
  },
} satisfies Record<string, ApplicationKind>

/**
 * Taken from the keys of the table, so a new kind needs only its entry there. This works because
 * satisfies checks the table without widening its keys to string.
 */
export type ApplicationKindName = keyof typeof kinds

/**
 * The same table under the wider type, so that form can be read for any kind, including
 * social_instructor, which has none.
 */
export const applicationKinds: Record<ApplicationKindName, ApplicationKind> = kinds

/** A member's application for a role on the platform. */
export interface Application {
  id: number
  member_id: number
  kind: ApplicationKindName
  /**
   * One of ReviewStatus, for clubs too; their shifted number is made only on the way out.
   */
  status: number
  /**
   * Empty unless the application was rejected; a correction empties it again.
   */
  fail_reason: string
  /** As the form sent them. */
  values: Values
  /**
   * Stays as it was when the application is corrected; only update_time moves.
   */
  create_time: string
  /**
   * The to-do shows this as its own create_time.
   */
  update_time: string
}

/**
 * Spread first into the sample values, so that an entry can override a part of it. The school does
 * so with its own region text.
 */
const region = {
  province: '浙江省',
  city: '澄屿市',
  district: '临港区',
  province_code: '330000',
  city_code: '330900',
  district_code: '330902',
}
const contact = { contact: '林晓翎', phone_number: '13800000001' }
/**
 * The front comes first and the reverse second; the club sample picks them by position.
 */
const idCard = ['/pictures/school/idcard-01.png', '/pictures/school/idcard-02.png']

/** What the demo member has to correct. */
const REJECTED: [ApplicationKindName, reason: string, Values][] = [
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
      landmark: 1,
      venue_type: 3,
      has_field: 1,
      company: '澄屿海风体育有限公司',
      max_number: '80',
      area: '640',
      description: '八片塑胶场地，灯光无眩光。',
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
      floor: '第3层/共5层',
      rent_type: 1,
      venue_type: 1,
      shop_attrs: 1,
      operating: 1,
      mer: ['上水', '居民人群'],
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
      fac: [{ icon: 'icon-zulinloucengfuti', content: '电梯', select: true }],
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

/** What others have applied for. */
const FURTHER: [ApplicationKindName, Values][] = [
  ...REJECTED.map(([kind, , values]): [ApplicationKindName, Values] => [kind, values]),
  [
    'instructor',
    {
      ...region,
      name: '林晓翎',
      sex: 2,
      birth: '1992-06-15',
      teach: 1,
      auth: [photo('poster', 4), ...idCard],
      label: [1, 3],
      address: '临城体育中心',
      address_name: '澄屿市临港区海天大道 618号',
      latitude: 29.9853,
      longitude: 122.2078,
      mobile: '13800000001',
    },
  ],
  [
    'school',
    {
      ...region,
      type: 4,
      name: '澄屿市望潮小学',
      logo: '/pictures/school/logo.png',
      region: '浙江省澄屿市临港区',
      address: '望潮小学',
      latitude: 30.0102,
      longitude: 122.1136,
      card_imgs: idCard,
      license_img: [photo('poster', 5)],
    },
  ],
]

/** Whose applications of all kinds are in which state. */
const OTHERS: [member: number, status: number, reason: string][] = [
  [4, ReviewStatus.pending, ''],
  [5, ReviewStatus.rejected, '证件照片不清晰，请重新上传'],
  [6, ReviewStatus.approved, ''],
]

/**
 * Reuses the values of the last entry in REJECTED, which therefore has to stay the club. Name and
 * type are replaced, so type 2 becomes 1.
 */
const ownClub = (club_name: string) => ({ ...REJECTED.at(-1)![2], club_name, type: 1 })

type Seed = [member: number, ApplicationKindName, status: number, reason: string, Values]

/**
 * Gives 28 applications: five rejected ones and two more clubs for member 1, then seven kinds for
 * each of three others. Member 1 thus has a club application in each review state. The samples are
 * shared between members, so a values object must be replaced and not changed in place.
 */
const seeds = (): Seed[] => [
  ...REJECTED.map(([kind, reason, values]): Seed => [
    1,
    kind,
    ReviewStatus.rejected,
    reason,
    values,
  ]),
  [1, 'club', ReviewStatus.pending, '', ownClub('海岸线跑团')],
  [1, 'club', ReviewStatus.approved, '', ownClub('滨海桨板俱乐部')],
  ...OTHERS.flatMap(([member, status, reason]) =>
    FURTHER.map(([kind, values]): Seed => [member, kind, status, reason, values]),
  ),
]

/**
 * The position sets the date: the first application is from yesterday, the 28th from 28 days ago.
 */
export const applications = new Collection<Application>(() =>
  seeds().map(([member_id, kind, status, fail_reason, values], index) => ({
    member_id,
    kind,
    status,
    fail_reason,
    values,
    create_time: moment(-index - 1, '15:20'),
    update_time: moment(-index - 1, '15:20'),
  })),
)

/** The member's applications of a kind, the latest last. */
export const applicationsOf = (member: Member | undefined, kind: ApplicationKindName) =>
  applications.filter((one) => one.member_id === member?.id && one.kind === kind)

/** One of the member's applications; others are refused. */
export function ownApplication(member: Member, id: number): Application {
  // An unknown id and another member's application get the same refusal, so the answer does not
  // tell whether the id exists.
  const application = applications.get(id)
  return application?.member_id === member.id ? application : refuse('没有找到该申请')
}

/** The member's applications that wait to be corrected. */
export const rejectedApplications = (member: Member) =>
  applications.filter((one) => one.member_id === member.id && one.status === ReviewStatus.rejected)

/**
 * Drops every name that the kind does not list, such as a status or member_id sent along. Names
 * must match exactly, and the values themselves are not checked.
 */
const stored = (kind: ApplicationKindName, values: Values): Values =>
  Object.fromEntries(
    Object.entries(values).filter(([name]) => applicationKinds[kind].fields.includes(name)),
  )

/**
 * Adds a new application each time, even when the member already has one of this kind;
 * correctApplication is the way to change an old one.
 */
export const fileApplication = (member: Member, kind: ApplicationKindName, values: Values) =>
  applications.add({
    member_id: member.id,
    kind,
    status: ReviewStatus.pending,
    fail_reason: '',
    values: stored(kind, values),
    create_time: moment(),
    update_time: moment(),
  })

/** Takes a corrected application and opens its review again; what the form left out stays. */
export function correctApplication(application: Application, values: Values): Application {
  // Both refusals come before the first change, so a pending or approved application stays
  // untouched. Only a rejected one gets past them.
  if (application.status === ReviewStatus.pending) refuse('该申请正在审核中，请勿重复提交')
  if (application.status === ReviewStatus.approved) refuse('该申请已通过，无需重新提交')
  // Changes the stored application itself and returns it, keeping its id and create_time. The
  // values are merged into a new object: a venue that sends only license keeps its area of 640,
  // while a field sent empty overwrites the old one.
  return Object.assign(application, {
    status: ReviewStatus.pending,
    fail_reason: '',
    values: { ...application.values, ...stored(application.kind, values) },
    update_time: moment(),
  })
}

/** Clubs and associations number the states of their review from 0 on. */
export const clubStatus = ({ status }: Application) => status + 1

/** The state by which the form of a refused application finds it. */
const formStatus = (application: Application) =>
  application.kind === 'club' ? clubStatus(application) : application.status

/** The form in which a refused application can be corrected; empty without one. */
export function correctionAddress(application: Application): string {
  const { id, kind } = application
  const { form } = applicationKinds[kind]
  // Kinds without a form give an empty text instead of a link that starts with "undefined".
  return form ? `${form}?id=${id}&todo_id=${id}&status=${formStatus(application)}` : ''
}

/** The to-do that asks for another submission. */
export const todoRow = (application: Application) => ({
  id: application.id,
  object_id: application.id,
  object_type: applicationKinds[application.kind].name,
  title: `您的${applicationKinds[application.kind].name}申请未通过审核`,
  content: application.fail_reason,
  status: formStatus(application),
  fail_url: applicationKinds[application.kind].page,
  params: [],
  create_time: application.update_time,
})

/** What an approved school enters the programme's back office with. */
export const officeAccount = ({ id, values }: Application) => ({
  mobile: String(values.mobile ?? ''),
  init_password: `Xy${new Seeded(`school office ${id}`).between(100_000, 999_999)}`,
})
