import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import {
  type ApplicationKind,
  ownApplication,
  rejectedApplications,
  ReviewStatus,
  todoRow,
} from '../records/applications.ts'
import { moment } from '../records/seeded.ts'

/** What every request carries beside a form's own fields. */
const COMMON_FIELDS = ['area_code', 'platform_id', 'id']

/** Takes a corrected application and opens its review again. */
const resubmit =
  (kind: ApplicationKind, ...needed: string[]) =>
  (call: Call) => {
    const application = ownApplication(call.member, call.number('id', '缺少申请ID'))
    if (application.kind !== kind) refuse('申请类型不符')
    if (!application.fail_reason) refuse('该申请正在审核中，请勿重复提交')
    for (const name of needed) {
      if (!call.text(name) && !call.list(name).length) refuse('请填写完整的申请信息')
    }
    const sent = Object.entries(call.values).filter(([name]) => !COMMON_FIELDS.includes(name))
    Object.assign(application, {
      status: ReviewStatus.pending,
      fail_reason: '',
      values: { ...application.values, ...Object.fromEntries(sent) },
      create_time: moment(),
    })
    return application.id
  }

export default answers({
  main: {
    '/user/message/todoList': (call) =>
      call.listPage(rejectedApplications(call.member).map(todoRow)),
    '/user/message/todoDetail': (call) => {
      call.number('id', '缺少消息ID')
      const application = ownApplication(call.member, call.number('object_id', '缺少申请ID'))
      return { ...application.values, id: application.id, status: application.status }
    },
    '/user/re_auth/star': resubmit('star', 'name', 'id_number'),
    '/user/re_auth/instructor': resubmit('instructor', 'name', 'phone_number'),
    '/user/re_auth/supplier': resubmit('supplier', 'title', 'phone_number', 'image_list'),
    '/user/re_auth/club': resubmit('club', 'club_name', 'admin_name'),
    '/user/re_auth/venue': resubmit('venue', 'venue_name', 'phone_number', 'image_list'),
    '/user/re_auth/place': resubmit('place', 'title', 'phone_number', 'image_list'),
    '/user/re_auth/social_instructor': resubmit('social_instructor', 'name', 'level'),
  },
})
