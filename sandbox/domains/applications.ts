/*
 * Takes members' applications of several kinds, takes corrected ones again, and shows them back to
 * their owners. The builders file and resubmit make one handler for each kind from the fields it
 * needs; both check the form with demand, turn it into values with valuesOf and answer with the
 * application's id. Reading goes the other way: formOf lays the kept values out for the form, and
 * clubState does so for clubs. Requests about an existing application look it up with
 * ownApplication for the calling member.
 */
import { answers, refuse } from '../answers.ts'
import type { Call, Values } from '../call.ts'
import {
  type Application,
  applicationsOf,
  type ApplicationKindName,
  clubStatus,
  correctApplication,
  fileApplication,
  ownApplication,
  rejectedApplications,
  todoRow,
} from '../records/applications.ts'
import { landmarks } from '../records/landmarks.ts'

/**
 * The form sends places in these lists, counted from 1. Reordering or inserting an option would
 * change what a number means, so new ones belong at the end.
 */
const VENUE_OPTIONS = {
  facility_list: ['停车场', '淋浴', '更衣室', '空调', '储物柜', '无线网络', '休息区', '医疗箱'],
  service_list: ['教练服务', '器材租借', '穿线服务', '饮品简餐', '发票'],
}

const numbered = (names: string[]) => names.map((name, index) => ({ id: index + 1, name }))

/** Refuses a form that lacks what its review needs. */
function demand(call: Call, ...needed: string[]) {
  for (const name of needed) {
    // A field is filled if it reads as text or as a list with something in it, so one check serves
    // both names and pictures.
    if (!call.text(name) && !call.list(name).length) refuse('请填写完整的申请信息')
  }
}

/** Takes a corrected application and opens its review again. */
const resubmit =
  (kind: ApplicationKindName, ...needed: string[]) =>
  (call: Call) => {
    const application = ownApplication(call.member, call.number('id', '缺少申请ID'))
    // The id may be that of another application of the same member, so one for a star can't be
    // corrected through the venue's path, whose fields differ.
    if (application.kind !== kind) refuse('申请类型不符')
    demand(call, ...needed)
    return correctApplication(application, valuesOf(call, kind)).id
  }

/** The form sends the numbers of a venue's facilities and services; their names are kept. */
function valuesOf({ values }: Call, kind: ApplicationKindName) {
  if (kind !== 'venue') return values
  // With service_list as [2, "3"], names[1] and names[2] give 器材租借 and 穿线服务. What matches no place
  // is kept as text, so a name that is sent back survives. A list that is absent, or not an array,
  // adds no pair here.
  const named = Object.entries(VENUE_OPTIONS).flatMap(([list, names]) => {
    const chosen = values[list]
    return Array.isArray(chosen)
      ? [[list, chosen.map((one) => names[Number(one) - 1] ?? String(one))]]
      : []
  })
  // The names come last and so replace the numbers under the same keys.
  return { ...values, ...Object.fromEntries(named) }
}

/** Takes a first application. */
const file =
  (kind: ApplicationKindName, ...needed: string[]) =>
  (call: Call) => {
    const { member } = call
    // Comes before filing, so a form with gaps leaves no application behind.
    demand(call, ...needed)
    return fileApplication(member, kind, valuesOf(call, kind)).id
  }

/** The application as its form reads it: pictures of clubs as JSON text, a venue's landmark with its name. */
function formOf({ id, status, values }: Application): Values {
  const { imgs, landmark } = values
  // Number lets a landmark sent as text match too; one that is not known is shown as null.
  const known = landmarks.find((one) => one.id === Number(landmark))
  // The order matters: imgs and landmark replace the raw values, and id and status come last, so a
  // form field of the same name can't cover them.
  return {
    ...values,
    ...(Array.isArray(imgs) && { imgs: JSON.stringify(imgs) }),
    ...('landmark' in values && {
      landmark: known ? { id: known.id, mark_name: known.name } : null,
    }),
    id,
    status,
  }
}

const clubRow = ({ id, values }: Application) => ({ club_id: id, club_name: values.club_name })

function clubState(call: Call) {
  const application = ownApplication(call.member, call.number('id', '缺少申请ID'))
  if (application.kind !== 'club') refuse('没有找到该申请')
  const { id, values, fail_reason, create_time, update_time } = application
  // The club page gets its status from clubStatus rather than the application's own; it stands
  // after the values for the same reason as in formOf.
  const status = clubStatus(application)
  return { clubinfo: { ...values, id, status, fail_reason, create_time, update_time } }
}

/**
 * Where a kind has both paths, a correction demands fewer fields than the first application: a
 * star needs name and id_number again, but not project and auth.
 */
export default answers({
  main: {
    '/user/message/todoList': (call) =>
      call.listPage(rejectedApplications(call.member).map(todoRow)),
    '/user/message/todoDetail': (call) => {
      // The message's id has to be there, but the application is found by object_id.
      call.number('id', '缺少消息ID')
      const application = ownApplication(call.member, call.number('object_id', '缺少申请ID'))
      return formOf(application)
    },
    '/user/re_auth/star': resubmit('star', 'name', 'id_number'),
    '/user/re_auth/instructor': resubmit('instructor', 'name', 'phone_number'),
    '/user/re_auth/supplier': resubmit('supplier', 'title', 'phone_number', 'image_list'),
    '/user/re_auth/club': resubmit('club', 'club_name', 'admin_name'),
    '/user/re_auth/venue': resubmit('venue', 'venue_name', 'phone_number', 'image_list'),
    '/user/re_auth/place': resubmit('place', 'title', 'phone_number', 'image_list'),
    '/user/re_auth/social_instructor': resubmit('social_instructor', 'name', 'level'),

    '/home/Venue/getCommonOption': () => ({
      facility_list: numbered(VENUE_OPTIONS.facility_list),
      service_list: numbered(VENUE_OPTIONS.service_list),
    }),
    '/user/Auth/venue': file(
      'venue',
      'venue_name',
      'phone_number',
      'image_list',
      'license',
      'auth',
      'province_code',
    ),
    '/user/Auth/supplier': file('supplier', 'title', 'phone_number', 'image_list', 'type'),
    '/user/Auth/place': file('place', 'title', 'phone_number', 'image_list', 'floor'),
    '/user/Auth/star': file('star', 'name', 'id_number', 'project', 'auth'),

    '/club/index/setClub': file(
      'club',
      'club_name',
      'admin_name',
      'agency_prove',
      'avatar',
      'project',
    ),
    '/club/member/clubLists': (call) => {
      // Without a type, or with 0, all the member's clubs are listed. The kept type may be text,
      // hence Number.
      const type = call.number('type')
      const own = applicationsOf(call.member, 'club')
      return own.filter(({ values }) => !type || Number(values.type) === type).map(clubRow)
    },
    '/club/index/AssociationBasedata': clubState,
  },
})
