import { filled, idCard, labelled, list, optional, paging, phone, required } from './fields'
import type { ApiGroup } from './types'

const clubCourse = {
  cid: filled('请选择一个俱乐部'),
  image: list('请上传课程图片介绍'),
  name: filled('请填写课程名称'),
  classHour: filled('请填写课程节数'),
  signupStarttime: filled('请选择报名开始时间'),
  signupEndtime: filled('请选择报名结束时间'),
  coachStarttime: filled('请选择课程开始时间'),
  coachEndtime: filled('请选择课程结束时间'),
  address: filled('请选择地址'),
  longitude: {},
  latitude: {},
  province_code: filled('请选择地区'),
  city_code: {},
  district_code: {},
  instructor_name: filled('请填写教练姓名'),
  des: filled('请填写课程描述'),
  loop: filled('请选择循环规则'),
  loopname: {},
  starttime: filled('请选择上课时间'),
  endtime: filled('请选择下课时间'),
  peopleNum: {},
  originalPrice: filled('请填写课程原价'),
  price: filled('请填写课程现价'),
}

const applicant = {
  avatar: filled('请填选择个人头像'),
  name: filled('请填写名称'),
  sex: filled('请填选择性别'),
  birthday: filled('请选择出生日期'),
  province_code: filled('请选择所在地区'),
  city_code: { require: true },
  district_code: { require: true },
}

export const Teenagers = {
  CoachList: {
    url: '/teens/coach/lists',
    params: { ...paging(), ...optional('keyword', 'program_id', 'district_code') },
  },
  CoachDetail: {
    url: '/teens/coach/details',
    desc: '青少年体育 - 教练详情',
    params: { id: labelled('详情ID') },
  },
  BaseIntroList: {
    url: '/teens/base/lists',
    desc: '青少年体育 - 训练基地列表',
    params: {
      ...paging(),
      ...optional('program_id', 'keyword', 'longitude'),
      ...optional('latitude', 'distance', 'district_code'),
    },
  },
  BaseIntroDetail: {
    url: '/teens/base/details',
    desc: '青少年体育 - 训练基地详情',
    params: { id: labelled('详情ID') },
  },
  CourseList: { url: '/teens/course/lists', params: { ...paging(), club_id: {}, children_id: {} } },
  CourseDetail: {
    url: '/teens/course/detail',
    params: { course_id: filled('请选择课程'), children_id: {} },
  },
  CourseSignUp: {
    url: '/teens_user/order_course/submit',
    data: { course_id: filled('请选择课程'), children_id: filled('请选择要报的学生') },
  },
  ClubCoreDelete: {
    url: '/tclub/course/delCourse',
    data: { id: filled('请选择要删除的课程'), cid: filled('俱乐部不存在') },
  },
  CompetitionList: {
    url: '/teens/match/lists',
    desc: '青少年体育 - 竞赛列表',
    params: { ...paging(), keyword: {}, children_id: {} },
  },
  CompetitionDetail: {
    url: '/teens/match/details',
    desc: '青少年体育 - 竞赛详情',
    params: { id: labelled('详情ID'), children_id: {} },
  },
  ScoreQuery: {
    url: '/teens/competition/scoreQuery',
    desc: '成绩查询',
    params: { username: filled('用户名不能为空'), mobile: filled('手机号不能为空') },
  },
  ScoreQueryByChildrenId: { url: '/teens/match_grades/inquire', params: optional('children_id') },
  ProgramList: {
    url: '/teens/program/lists',
    desc: '青少年体育-运动项目',
    params: optional('page', 'size'),
  },
  Camp: {
    url: '/teens/camp/lists',
    desc: '训练营',
    params: {
      ...optional('program_id', 'keyword', 'district_code', 'longitude', 'latitude'),
      ...optional('distance', 'page', 'size', 'children_id'),
    },
  },
  CampDetail: {
    url: '/teens/camp/details',
    desc: '训练营',
    params: { id: { require: true }, children_id: {} },
  },
  NewsList: { url: '/teens/news/lists', params: { ...paging(), keyword: {}, children_id: {} } },
  NewsDetail: { url: '/teens/news/detail', params: { id: { require: true }, children_id: {} } },
  MatchStyleList: {
    url: '/teens/tmatch_style/lists',
    params: optional('match_id', 'page', 'size', 'keywords'),
  },
  MatchStyleImage: {
    url: '/teens/match_picture/lists',
    params: { match_id: filled('赛事ID不能为空'), ...optional('page', 'size', 'keywords') },
  },
  MatchStyleVideo: {
    url: '/teens/match_picture/videoLists',
    params: { match_id: filled('赛事ID不能为空'), ...optional('page', 'size', 'keywords') },
  },
  MatchStyleDetail: {
    url: '/teens/tmatch_style/detail',
    params: { id: { require: true }, children_id: {} },
  },
  ChildrenList: { url: '/teens_user/member_child/lists', params: optional('club_id') },
  ChildrenDetail: {
    url: '/teens_user/member_child/details',
    desc: '学生-详情',
    params: required('id'),
  },
  ChildrenAdd: {
    url: '/teens_user/member_child/addChild',
    data: {
      username: filled('请填写学生姓名'),
      ...optional('school_id', 'grade_id', 'class_id', 'no'),
    },
  },
  Category: {
    url: '/teens_user/member_child/category',
    params: { pid: { default: 0 }, type: { default: 1 } },
  },
  MedicalReport: { url: '/teens_user/member_child/getReport', params: optional('member_child_id') },
  ReportList: { url: '/v1/teen_user/report/lists', params: optional('member_child_id') },
  ReportLast: { url: '/v1/teen_user/report/getLast', params: optional('member_child_id') },
  ReportDetail: {
    url: '/v1/teen_user/report/detail',
    params: optional('member_child_id', 'report_id'),
  },
  ExpertList: { url: '/v1/teen_user/report/expertList', params: optional('report_id') },
  UpdateProfile: {
    url: '/v1/teen_user/member_child/updateProfile',
    data: optional('member_child_id', 'height', 'weight', 'birthday'),
  },
  ChildrenDelete: { url: '/teens_user/member_child/delete', data: required('id') },
  ChildrenSignUp: {
    url: '/teens/camp/signup',
    desc: '训练营报名',
    data: { id: filled('选择训练营'), children_id: filled('选择报名学生') },
  },
  ChildrenCampList: {
    url: '/teens_user/order_camp/lists',
    params: {
      children_id: filled('请选择学生'),
      page: { default: 1 },
      size: { default: 10 },
      page_size: { default: 10 },
    },
  },
  ChildrenCampSignUp: {
    url: '/teens_user/order_camp/signup',
    data: {
      children_id: filled('请选择学生'),
      camp_id: filled('请选择训练营'),
      phase_id: filled('请选择期数'),
    },
  },
  ChildrenCampDetail: {
    url: '/teens_user/order_camp/detail',
    params: { children_id: filled('请选择学生'), id: filled('请选订单') },
  },
  ChildrenCampRefund: {
    url: '/teens_user/order_camp/refund',
    data: {
      children_id: filled('请选择学生'),
      order_id: filled('请选订单'),
      content: filled('请填写取消原因'),
    },
  },
  ChildrenCampRefundCancel: {
    url: '/teens_user/order_camp/cancelRefund',
    data: { children_id: filled('请选择学生'), order_id: filled('请选订单') },
  },
  ChildrenCampCancel: {
    url: '/teens_user/order_camp/cancel',
    data: { children_id: filled('请选择学生'), id: filled('请选订单') },
  },
  ChildrenCampDelete: {
    url: '/teens_user/order_camp/delete',
    data: { children_id: filled('请选择学生'), id: filled('请选订单') },
  },
  ChildrenClubList: {
    url: '/teens_user/club/lists',
    params: { children_id: filled('请选择学生') },
  },
  ChildrenClubExit: {
    url: '/teens/club_member/quit',
    data: { club_id: filled('俱乐部不能为空'), children_id: filled('请选择学生') },
  },
  ChildrenClubUnjoin: {
    url: '/teens/club_member/unjoin',
    data: {
      club_id: filled('俱乐部不能为空'),
      children_id: filled('请选择学生'),
      member_id: filled('请选择记录'),
    },
  },
  ChildrenParentInfo: { url: '/teens_user/parent_info/index' },
  ChildrenParent: {
    url: '/teens_user/parent_info/upTinfo',
    data: {
      username: filled('真实姓名不能为空'),
      province_code: filled('省份不能为空'),
      city_code: filled('城市不能为空'),
      district_code: filled('区（县）不能为空'),
      address: filled('家庭住址不能为空'),
    },
  },
  ClubList: {
    url: '/teens/club/lists',
    params: { ...paging(), ...optional('district_code', 'distince', 'program_id') },
  },
  ClubEdit: {
    url: '/tclub/index/edit',
    data: {
      club_id: filled('请选择俱乐部'),
      imgs: filled('请上传图片'),
      name: filled('请填写俱乐部名称'),
      avatar: filled('请上传俱乐部头像'),
      address: filled('请选择位置'),
      longitude: {},
      latitude: {},
      price: { default: 0 },
      introduction: filled('请输入简介'),
    },
  },
  ClubApply: {
    url: '/tclub/index/settleIn',
    data: {
      imgs: list('请选择俱乐部图片'),
      club_name: filled('请输入俱乐部名称'),
      club_type: filled('请选择俱乐部类型'),
      avatar: filled('俱乐部头像'),
      ...optional('latitude', 'longitude', 'mail'),
      province_code: filled('请选择地区'),
      city_code: filled('市'),
      district_code: filled('区'),
      location: filled('请选择详细地址'),
      admin_name: filled('请填写管理员姓名'),
      admin_ID: idCard('请填写管理员身份证号', '请填写正确的管理员身份证号'),
      admin_phone: phone('请填写管理员手机号', '管理员手机号格式不正确'),
      dues: filled('请填写费用'),
      project: filled('请选择认证项目'),
      explain: filled('请填写俱乐部简介'),
      agency_prove: filled('请上传机构证明'),
      idcard_front: filled('请上传身份证正面'),
      idcard_reverse: filled('请上传身份证后面'),
    },
  },
  ClubDetail: {
    url: '/teens/club/details',
    params: { id: filled('俱乐部不能为空'), children_id: {} },
  },
  ClubCourseOrderList: {
    url: '/tclub/order_course/lists',
    params: { club_id: filled('俱乐部不能为空'), ...paging(), children_id: {} },
  },
  ClubDynamicList: {
    url: '/teens/dynamic/lists',
    params: { club_id: filled('俱乐部不能为空'), ...paging(), keyword: {} },
  },
  ClubDynamicDetail: { url: '/teens/dynamic/detail', params: { id: filled('动态ID不能为空') } },
  ClubCourseRelease: { url: '/tclub/course/addCourse', data: clubCourse },
  ClubCourseEdit: {
    url: '/tclub/course/editCourse',
    data: { id: filled('请选择要修改的课程'), ...clubCourse },
  },
  ClubCourseList: {
    url: '/tclub/course/lists',
    params: { ...paging(), club_id: filled('请选择一个俱乐部'), children_id: {} },
  },
  ClubCourseDetail: {
    url: '/tclub/course/detail',
    params: { course_id: filled('请选择课程'), club_id: filled('请选择一个俱乐部') },
  },
  PublishDynamic: {
    url: '/tclub/dynamic/release',
    data: {
      club_id: filled('俱乐部不能为空'),
      content: filled('动态内容不能为空'),
      ...optional('photo_urls', 'video_path', 'province_code', 'city_code', 'district_code'),
      ...optional('address', 'longitude', 'latitude', 'display_level'),
    },
  },
  DynamicCommentList: {
    url: '/teens/dynamic_comment/lists',
    params: { id: filled('动态ID不能为空'), ...paging(), sort: { require: true, default: 'like' } },
  },
  CommentPublish: {
    url: '/teens/dynamic_comment/setComment',
    data: {
      id: filled('动态不能为空'),
      user_id: {},
      content: labelled('评论内容'),
      reply_id: {},
      parent_id: {},
      type: { require: true, default: 1 },
    },
  },
  DynamicLike: {
    url: '/teens/dynamic/setRecord',
    data: { tdynamic_id: filled('动态ID不能为空'), type: { require: true, default: 1 } },
  },
  DynamicLikeCancel: {
    url: '/teens/dynamic/cancelRecord',
    data: { tdynamic_id: filled('动态ID不能为空'), type: { require: true, default: 1 } },
  },
  CommentLike: {
    url: '/teens/dynamic_comment/setLike',
    data: { comment_id: filled('评论ID不能为空') },
  },
  CommentLikeCancel: {
    url: '/teens/dynamic_comment/cancelLike',
    data: { comment_id: filled('评论ID不能为空') },
  },
  CommentDelete: {
    url: '/teens/dynamic_comment/delComment',
    data: { comment_id: filled('评论ID不能为空') },
  },
  ClubMember: {
    url: '/teens/club_member/lists',
    params: { club_id: filled('俱乐部不能为空'), ...paging(), keyword: {} },
  },
  JoinClub: {
    url: '/teens/club_member/join',
    data: {
      children_id: filled('请选择您要加入俱乐部学生信息'),
      club_id: filled('请选择俱乐部'),
      reamark: filled('请输入加入俱乐部原因'),
    },
  },
  ClubConsole: {
    url: '/tclub/index/detail',
    params: { id: filled('请选择俱乐部'), children_id: {} },
  },
  ClubMemberApplyList: {
    url: '/tclub/member/lists',
    params: { club_id: filled('请选择俱乐部'), status: { default: 0 }, ...paging(), keyword: {} },
  },
  ClubMemberApply: {
    url: '/tclub/member/approve',
    data: {
      club_id: filled('请选择俱乐部'),
      member_id: filled('请选会员'),
      status: { require: true, default: -1 },
    },
  },
  ClubManageList: { url: '/teens_user/club/manageLists' },
  ClubMatch: { url: '/teens/match/lists', params: { ...paging(), status: {} } },
  MatchDetail: { url: '/teens/match/details', params: { id: filled('赛事ID不能为空') } },
  MatchJoinList: {
    url: '/teens/match_player/lists',
    params: {
      match_id: filled('赛事ID不能为空'),
      ...optional('member_child_id', 'project_id', 'sku_id', 'unit_id'),
      ...optional('leader_id', 'option_ids', 'keyword'),
      page: { require: true, default: 1 },
      page_size: { require: true, default: 50 },
    },
  },
  MatchPlayerJoin: {
    url: '/teens/match_player/signUp',
    data: {
      match_id: filled('赛事ID不能为空'),
      sku_id: filled('必须选择规格组合'),
      skuname: filled('必须选择规格组合'),
      project_id: filled('必须选择项目'),
      unit_id: filled('必须选择机构'),
      leader_id: filled('必须选择领队'),
      school_class: filled('必须添加在校班级'),
      username: filled('必须填写姓名'),
      mobile: filled('必须填写手机号'),
      auth_card: filled('必须填写身份证号'),
      health_imgs: filled('必须上传健康证图片'),
      auth_imgs: filled('必须上传身份证图片'),
    },
  },
  MatchLeaderJoin: {
    url: '/teens/match_leader/signUp',
    data: {
      match_id: filled('赛事ID不能为空'),
      unit_id: filled('必须选择机构'),
      team_name: filled('必须填写队伍名称'),
      name: filled('必须填写领队姓名'),
      phone: filled('必须填写领队联系电话'),
      coach_name: filled('必须填写教练员姓名'),
      coach_phone: filled('请输入教练员手机'),
    },
  },
  MatchLeaderList: {
    url: '/teens/match_leader/lists',
    params: {
      match_id: filled('赛事ID不能为空'),
      unit_id: {},
      page: { require: true, default: 1 },
      page_size: { require: true, default: 20 },
    },
  },
  MatchLeaderPlayer: {
    url: '/teens/match_leader/playerLists',
    params: {
      match_id: filled('赛事ID不能为空'),
      page: { require: true, default: 1 },
      page_size: { require: true, default: 20 },
    },
  },
  MatchUnitList: {
    url: '/teens/match_unit/lists',
    params: {
      match_id: filled('赛事ID不能为空'),
      page: { require: true, default: 1 },
      page_size: { require: true, default: 99 },
    },
  },
  MatchOrderDetail: {
    url: '/teens_user/order_match/detail',
    params: { children_id: filled('请选择学生'), order_id: filled('订单ID') },
  },
  MatchCommentSet: {
    url: '/teens/match_comment/setComment',
    desc: '发表评论',
    data: { id: labelled('详情ID'), parent_id: {}, content: labelled('评论内容') },
  },
  MatchCommentList: {
    url: '/teens/match_comment/lists',
    desc: '评论列表',
    params: { id: labelled('赛事ID'), ...paging(), sort: { require: true, default: 'like' } },
  },
  MatchCommentFollow: {
    url: '/teens/match_comment/setLike',
    desc: '评论点赞',
    data: { comment_id: labelled('评论ID') },
  },
  MatchCommentFollowCancel: {
    url: '/teens/match_comment/cancelLike',
    desc: '取消点赞',
    data: { comment_id: labelled('评论ID') },
  },
  MatchCommentDelete: {
    url: '/teens/match_comment/delComment',
    data: { comment_id: labelled('评论ID') },
  },
  MatchProject: {
    url: '/teens/match_project/lists',
    params: { match_id: filled('赛事ID不能为空') },
  },
  MatchProjectDetails: {
    url: '/teens/match_project/details',
    params: { children_id: {}, project_id: filled('赛事项目ID不能为空') },
  },
  MatchTimeList: {
    url: '/teens/match_schedule/timeLists',
    params: {
      match_id: filled('赛事ID不能为空'),
      project_id: filled('赛事项目ID不能为空'),
      ...paging(99),
    },
  },
  MatchScheduleList: {
    url: '/teens/match_schedule/lists',
    params: {
      project_id: filled('赛事项目ID不能为空'),
      ...optional('member_child_id', 'sku_id', 'option_ids'),
      day: filled('日期不能为空'),
      page: { require: true, default: 1 },
      page_size: { require: true, default: 10 },
    },
  },
  MatchGradesList: {
    url: '/teens/match_grades/lists',
    params: {
      project_id: filled('赛事项目ID不能为空'),
      ...optional('member_child_id', 'sku_id', 'option_ids'),
      page: { require: true, default: 1 },
      page_size: { require: true, default: 10 },
    },
  },
  MatchSkuList: {
    url: '/teens/match_sku/lists',
    params: { project_id: filled('赛事项目ID不能为空') },
  },
  MatchPartnerList: {
    url: '/teens/match_partner/lists',
    params: { match_id: filled('赛事ID不能为空') },
  },
  MatchProjectTeam: {
    url: '/teens/match/teamLists',
    params: { children_id: filled('请选择学生'), project_id: filled('赛事项目不能为空') },
  },
  MatchSchedule: {
    url: '/teens/match/scheduleList',
    params: { children_id: {}, project_id: filled('赛事项目ID不能为空') },
  },
  MatchJoin: {
    url: '/teens_user/order_match/submit',
    data: {
      children_id: filled('请选择学生'),
      match_id: filled('请选择赛事'),
      mobile: phone('请选填写手机号', '请输入正确的手机号'),
      project_id: filled('请选择项目'),
      team_id: {},
    },
  },
  MatchListByMine: {
    url: '/teens_user/order_match/lists',
    params: { children_id: {}, ...paging() },
  },
  ChildrenMatchCancel: {
    url: '/teens_user/order_match/cancel',
    data: { order_id: filled('请选择要取消的订单'), children_id: filled('请选择学生') },
  },
  ChildrenMatchDetail: {
    url: '/teens_user/order_match/detail',
    params: { order_id: filled('请选择要查看的订单'), children_id: filled('请选择学生') },
  },
  ChildrenMatchDelete: {
    url: '/teens_user/order_match/delete',
    data: { order_id: filled('请选择要删除的订单'), children_id: filled('请选择学生') },
  },
  ChildrenMatchRefund: {
    url: '/teens_user/order_match/refund',
    data: {
      order_id: filled('请选订单'),
      children_id: filled('请选择学生'),
      content: filled('请填写退款原因'),
    },
  },
  ChildrendMatchRefundCancel: {
    url: '/teens_user/order_match/cancelRefund',
    data: { order_id: filled('请选订单'), children_id: filled('请选择学生') },
  },
  ChildrenCourseList: {
    url: '/teens_user/order_course/lists',
    params: {
      children_id: {},
      page: { require: true, default: 1 },
      page_size: { require: true, default: 20 },
      size: { require: true, default: 20 },
    },
  },
  ChildrenCourseDetail: {
    url: '/teens_user/order_course/details',
    params: { children_id: {}, id: filled('请选订单记录') },
  },
  ChildrenCourseCancel: {
    url: '/teens_user/order_course/cancel',
    data: { children_id: {}, id: filled('请选订单记录') },
  },
  ChildrenCourseDelete: {
    url: '/teens_user/order_course/delete',
    data: { children_id: {}, id: filled('请选订单记录') },
  },
  MatchSign: {
    url: '/teens_user/order_match/doSign',
    data: { children_id: filled('请选择学生'), code: filled('验证码不能为空') },
  },
  TeamList: {
    url: '/teens/match/teamMembers',
    params: { project_id: filled('请选择项目'), team_id: filled('请选择队伍'), children_id: {} },
  },
  TeamNameByModify: {
    url: '/teens_user/order_match/setTeam',
    data: { team_name: filled('队伍名称不能为空'), team_id: filled('请选择队伍'), children_id: {} },
  },
  Level: { url: '/teens/coach/levelLists' },
  CoachIn: {
    url: '/teens/coach/settleIn',
    data: {
      ...applicant,
      level: filled('请选择教练等级'),
      project: filled('请选择认证项目'),
      mobile: phone('请填写手机号', '请填写正确的手机'),
      explain: {},
    },
  },
  GetMyWithdrawData: {
    url: '/tclub/cash/getMyWithdrawData',
    params: { club_id: filled('请选择要提现的俱乐部') },
  },
  ClubAddCash: {
    url: '/tclub/cash/addCash',
    data: {
      club_id: filled('请选择要提现的俱乐部'),
      money: filled('请选填写提现金额'),
      qrcode: filled('请上传提现二维码'),
      ...optional('remarks', 'mode', 'bank', 'user'),
      captcha: filled('请填写手机验证码'),
      account: {},
    },
  },
  ClubCashList: {
    url: '/tclub/cash/lists',
    params: { club_id: filled('请选择要提现的俱乐部'), ...paging(), start_time: {}, end_time: {} },
  },
  ClubCashDetail: { url: '/tclub/cash/detail', params: { id: filled('请选择俱乐部') } },
  LevelLists: { url: '/teens/referee/levelLists' },
  RefereeIn: {
    url: '/teens/referee/settleIn',
    data: {
      ...applicant,
      level: filled('请选择等级'),
      project: filled('请选择认证项目'),
      mobile: phone('请填写手机号', '请填写正确的手机'),
      explain: {},
    },
  },
  RefereeList: { url: '/teens/referee/lists', params: { ...paging(), keyword: {} } },
  RefereeDetail: { url: '/teens/referee/details', params: { id: filled('请选择裁判员') } },
  UserCenter: { url: '/teens_user/index/index' },
} satisfies ApiGroup
