import { filled, given, idCard, optional, paging, required } from './fields'
import type { ApiGroup } from './types'

const person = {
  avatar: filled('请上传一张头像'),
  username: filled('填写名称'),
  sex: filled('请选择性别'),
  birthday: filled('请选择出生日期'),
}

const grade = {
  level: filled('请选择等级'),
  sport_id: filled('请选择项目'),
  province_code: filled('请选择所在地区'),
}

export const SocialInstructor = {
  List: {
    url: '/social/instructor/lists',
    params: {
      ...paging(),
      platform_id: { require: true },
      longitude: filled('请开启定位'),
      latitude: filled('请开启定位'),
      ...optional('keyword', 'area_code', 'sport_id', 'direct_id', 'sort'),
      order: { default: 'desc' },
    },
  },
  Detail: {
    url: '/social/instructor/detail',
    params: { instructor_id: filled('请选择一个指导员') },
  },
  Level: { url: '/home/social_instructor/levelLists' },
  Add: {
    url: '/home/social_instructor/settleIn',
    data: {
      avatar: filled('请上传一张头像'),
      name: filled('填写名称'),
      sex: filled('请选择性别'),
      birthday: filled('请选择出生日期'),
      province_code: filled('请选择所在地区'),
      city_code: {},
      district_code: {},
      level: filled('请选择等级'),
      project: filled('请选择项目'),
      explain: {},
    },
  },
  auth: {
    add: {
      url: '/social/auth/add',
      data: {
        ...person,
        mobile: filled('请填写手机号'),
        id_card: idCard('请填写身份证', '身份证格式不正确'),
        ...grade,
        ...optional('city_code', 'issue_time', 'images', 'direct'),
        description: filled('必须上传个人简介'),
        platform_id: { require: true },
      },
    },
    edit: {
      url: '/social/auth/edit',
      data: {
        id: filled('社会指导员ID'),
        ...person,
        mobile: filled('请填写手机号'),
        id_card: filled('请填写身份证'),
        ...grade,
        ...optional('city_code', 'issue_time', 'images', 'direct', 'description'),
      },
    },
    detail: { url: '/social/auth/detail' },
  },
  instructor: {
    detail: { url: '/social/instructor/detail' },
    edit: {
      url: '/social/instructor/edit',
      data: {
        ...person,
        id_card: filled('请填写身份证'),
        nationality: filled('请填写民族'),
        politics: filled('请填政治面貌'),
        education: filled('请填教育背景'),
        ...optional('province_code', 'city_code', 'district_code', 'address', 'address_name'),
        ...optional('images', 'videos', 'direct', 'description'),
      },
    },
  },
  cert: {
    lists: { url: '/social/cert/lists' },
    detail: { url: '/social/cert/detail', params: { id: filled('没找到该等级认证') } },
    reAuth: {
      url: '/social/cert/reAuth',
      data: {
        id: filled('没找到该等级认证'),
        ...grade,
        ...optional('city_code', 'district_code', 'issue_time', 'images'),
      },
    },
    edit: {
      url: '/social/cert/edit',
      data: {
        id: filled('没找到该等级认证'),
        level: filled('请选择等级'),
        issue_time: {},
        images: {},
      },
    },
    add: {
      url: '/social/cert/auth',
      data: { ...grade, ...optional('city_code', 'district_code', 'issue_time', 'images') },
    },
  },
  punch: {
    setting: { url: '/social/punch/setting', params: required('platform_id') },
    editSetting: { url: '/social/punch/editSetting', data: { is_fast: given('是否极速打卡') } },
    add: {
      url: '/social/punch/add',
      data: {
        area_id: filled('地区'),
        rule_id: filled('规则'),
        longitude: filled('经度'),
        latitude: filled('纬度'),
        address: filled('地址'),
      },
    },
    rule: { url: '/social/punch/rule', params: required('platform_id') },
    lists: { url: '/social/punch/lists', params: optional('day') },
  },
  evaluate: {
    lists: {
      url: '/social/evaluate/lists',
      params: { instructor_id: filled('请选择一个指导员'), ...paging() },
    },
    delete: { url: '/social/evaluate/delete', data: { id: filled('没找到该评价', '评价ID') } },
    doLike: {
      url: '/social/evaluate/doLike',
      data: { id: filled('请选择点赞评论', '评价ID'), is_like: { default: 1 } },
    },
  },
  index: { url: '/social/index/index' },
  statistic: {
    lists: {
      url: '/social/statistic/lists',
      params: { keyword: {}, type: { desc: '1=年，2=月，3=日' }, date: {}, ...paging() },
    },
    count: { url: '/social/statistic/count' },
  },
  area: {
    lists: {
      url: '/social/area/lists',
      params: { keyword: {}, ...paging(), instructor_id: filled('请选择一个指导员'), is_join: {} },
    },
    map: { url: '/social/area/map', params: optional('district_code') },
    detail: { url: '/social/area/detail', params: { id: filled('服务站点ID') } },
    join: { url: '/social/area/join', data: { area_id: filled('服务站点ID') } },
    cancelJoin: { url: '/social/area/cancelJoin', data: { area_id: filled('服务站点ID') } },
    settleList: { url: '/social/area/settleList', params: paging() },
  },
  task: {
    lists: {
      url: '/social/task/lists',
      params: {
        type: { desc: '1=年，2=月，3=日' },
        ...optional('date', 'status', 'keyword'),
        ...paging(),
      },
    },
    check: {
      url: '/social/task/check',
      data: { id: filled('任务ID'), status: filled('状态：1=同意,-1=拒绝') },
    },
    checkAll: {
      url: '/social/task/checkAll',
      data: { status: filled('状态：1=同意,-1=拒绝') },
      autoAlert: false,
    },
    memberList: { url: '/social/task/memberList', params: { keyword: {}, ...paging() } },
  },
  reserve: {
    lists: { url: '/social/reserve/lists', params: { keyword: {}, ...paging() } },
    evaluate: {
      url: '/social/reserve/evaluate',
      data: {
        id: filled('任务ID'),
        score: filled('评分'),
        major_score: filled('专业评分'),
        service_score: filled('服务评分'),
        content: filled('内容'),
        imgs: filled('图片'),
      },
    },
    add: { url: '/social/reserve/add', data: { instructor_id: filled('请选择一个指导员') } },
    cancel: { url: '/social/reserve/cancel', data: { id: filled('任务ID') } },
  },
  dict: {
    level: { url: '/social/dict/level', desc: '等级列表' },
    direct: { url: '/social/dict/direct', desc: '指导方向' },
    nationality: { url: '/social/dict/nationality', desc: '民族' },
    politics: { url: '/social/dict/politics', desc: '政治面貌' },
    education: { url: '/social/dict/education', desc: '学历' },
  },
} satisfies ApiGroup
