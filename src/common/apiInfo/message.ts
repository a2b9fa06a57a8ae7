import { filled, labelled, optional } from './fields'
import type { ApiGroup } from './types'

const region = optional(
  'province',
  'city',
  'district',
  'province_code',
  'city_code',
  'district_code',
)

export const Message = {
  Talent: {
    url: '/user/message/todoDetail',
    params: {
      status: { require: true, default: -1 },
      id: labelled('消息ID'),
      object_id: labelled('翎翎达人'),
    },
    autoAlert: false,
  },
  TalentResubmit: {
    url: '/user/re_auth/star',
    desc: '重新提交达人认证',
    data: {
      id: filled('翎翎达人ID错误'),
      id_type: { require: true, default: 1 },
      name: labelled('真实姓名'),
      id_number: labelled('证件号码'),
      ...optional('organization', 'title'),
      ...region,
      type: { default: 1 },
      ...optional('project', 'explain', 'auth'),
    },
  },
  CoachResubmit: {
    url: '/user/re_auth/instructor',
    desc: '教练重新认证',
    data: {
      id: filled('教练ID错误'),
      image_list: {},
      name: { require: true },
      phone_number: {},
      sex: { default: 1 },
      birth: { require: true },
      ...region,
      ...optional('teach', 'height', 'weight', 'venue_id', 'experience'),
      ...optional('describe', 'videos', 'auth', 'address_name', 'address'),
      ...optional('latitude', 'longitude', 'refund_hours'),
    },
  },
  SupplierResubmit: {
    url: '/user/re_auth/supplier',
    desc: '供应商重新认证',
    data: {
      id: filled('ID错误'),
      ...optional('image_list'),
      ...region,
      ...optional('location', 'type', 'price', 'price_type'),
      ...optional('title', 'describe', 'contact', 'phone_number'),
    },
  },
  ClubResubmit: {
    url: '/user/re_auth/club',
    desc: '俱乐部OR协会重新认证',
    data: {
      id: filled('ID错误'),
      ...optional('user_id', 'imgs', 'club_name', 'avatar', 'longitude', 'latitude'),
      ...region,
      ...optional('location', 'address', 'mail', 'admin_name', 'admin_ID'),
      ...optional('admin_phone', 'dues', 'project', 'explain', 'agency_prove'),
      ...optional('idcard_front', 'idcard_reverse', 'type', 'administrative'),
    },
  },
  VenueResubmit: {
    url: '/user/re_auth/venue',
    desc: '场馆重新入驻',
    data: {
      id: filled('ID错误'),
      ...optional('image_list', 'venue_name', 'longitude', 'latitude', 'location', 'address'),
      ...region,
      ...optional('landmark', 'venue_type', 'has_field', 'company', 'max_number', 'contact'),
      ...optional('phone_number', 'facility_list', 'service_list', 'license', 'auth'),
      ...optional('area', 'description'),
    },
  },
  RenResubmit: {
    url: '/user/re_auth/place',
    desc: '场地重新入驻',
    data: {
      id: filled('ID错误'),
      ...optional('image_list'),
      ...region,
      ...optional('location', 'address', 'longitude', 'latitude', 'floors', 'floor'),
      ...optional('rent_type', 'venue_type', 'shop_attrs', 'operating', 'mer', 'area'),
      ...optional('wide', 'high', 'deep', 'price', 'price_type', 'pledge_model', 'tenancy'),
      ...optional('property', 'contact', 'phone_number', 'title', 'describe', 'fac'),
    },
  },
  SocialInstructorResubmit: {
    url: '/user/re_auth/social_instructor',
    data: {
      id: filled('用户ID不能为空'),
      avatar: filled('请上传一张头像'),
      name: filled('填写名称'),
      sex: filled('请选择性别'),
      ...optional('province_code', 'city_code', 'district_code'),
      birthday: filled('请选择出生日期'),
      level: filled('请选择等级'),
      project: filled('请选择项目'),
      explain: {},
    },
  },
} satisfies ApiGroup
