/*
 * Pages through a member's notices, deletes them, and keeps the switches for two kinds. Just the
 * switches that are off are stored, as rows in `silenced`; no row means on, so a new member starts
 * with both open.
 */
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { Collection } from '../records/collection.ts'
import {
  deleteNotice,
  interactiveNotices,
  serviceNotices,
  systemNotices,
} from '../records/notices.ts'

/**
 * The keys are also the types that `setSwitch` accepts, so adding a name here both lists the
 * switch and allows it.
 */
const switchNames: Record<number, string> = { 1: '互动通知', 2: '服务通知' }

/** The kinds of notices that members have turned off. */
const silenced = new Collection<{ id: number; member_id: number; type: number }>()

const silenceOf = (call: Call, type: number) =>
  silenced.find((one) => one.member_id === call.member.id && one.type === type)

function setSwitch(call: Call) {
  const type = call.number('type', '请选择通知类型')
  if (!switchNames[type]) refuse('请选择通知类型')
  // Looking first keeps one row at most per member and type, which `silenceOf` relies on.
  // Repeating a choice changes nothing: closing a closed switch adds no second row.
  const silence = silenceOf(call, type)
  if (call.flag('is_open')) {
    if (silence) silenced.remove(silence.id)
  } else if (!silence) silenced.add({ member_id: call.member.id, type })
}

export default answers({
  new: {
    '/v1/message/interactive/page': (call) =>
      call.page(interactiveNotices(call.member, call.number('type', '请选择消息类型'))),
    '/v1/message/system/page': (call) => call.page(systemNotices(call.member)),
    '/v1/message/service/page': (call) => call.page(serviceNotices(call.member)),
    '/v1/message/delete/:id': (call) => deleteNotice(call.member, call.number('id')),

    '/v1/message/switch/lists': (call) =>
      Object.entries(switchNames).map(([type, type_text]) => ({
        type: Number(type),
        type_text,
        is_open: silenceOf(call, Number(type)) ? 0 : 1,
      })),
    '/v1/message/switch/doOpen': setSwitch,
  },
})
