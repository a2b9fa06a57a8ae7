/*
 * Lets tests look into the sandbox and play the people and services around the app.
 * `answerControl` finds a control by method and path and sends what it returns as JSON. The GET
 * controls read what the sandbox has gathered, and the POST ones change its state. Payment,
 * merchant, reviewer and ban run inside `answerOf`, which turns a refusal into an ordinary answer
 * with a code and a message.
 */
import type { ServerResponse } from 'node:http'
import type { Call } from './call.ts'
import { cutOff } from './liveRelay.ts'
import { sendJson } from './messages.ts'
import { leaveGaps } from './gaps.ts'
import { errorReports } from './outside/errorWebhook.ts'
import { admit } from './records/clubs.ts'
import { Refusal, refuse } from './answers.ts'
import { onReset, resetRecords } from './records/collection.ts'
import { type LiveRoom, liveRooms, RoomStatus } from './records/live/rooms.ts'
import { endSession } from './records/live/sessions.ts'
import { switchMourning } from './records/mourning.ts'
import { review } from './records/reviews.ts'
import { merchant } from './records/orders/merchant.ts'
import { fundCards } from './records/organisations/fundCards.ts'
import { completePayment } from './records/orders/payments.ts'
import { ticketCampaigns } from './records/ticketCampaigns.ts'
import { setSeenFace } from './records/members/faceChecks.ts'
import { startRaces } from './records/runs/marathonEntries.ts'
import { smsCodes } from './records/members/smsCodes.ts'

/** Requests that nothing answers, and other faults of the sandbox itself. */
export const unknownRequests: string[] = []
// `splice` empties the array in place, so modules that imported it keep seeing the current list.
onReset(() => unknownRequests.splice(0))

/** What tests may ask of the sandbox, under `/sandbox/`. */
const controls: Record<string, (call: Call) => unknown> = {
  'GET /sandbox/unknown': () => unknownRequests,
  'GET /sandbox/errors': () => errorReports,
  'GET /sandbox/sms': () => smsCodes.all,
  'GET /sandbox/fundCards': () => fundCards.filter(({ member_id }) => !member_id),
  'GET /sandbox/organisers': () =>
    ticketCampaigns.all.map(({ actionname, account, password }) => ({
      actionname,
      account,
      password,
    })),
  'POST /sandbox/reset': resetRecords,
  'POST /sandbox/face': setSeenFace,
  'POST /sandbox/gaps': leaveGaps,
  'POST /sandbox/mourning': switchMourning,
  'POST /sandbox/pay': takePayment,
  'POST /sandbox/admit': ({ member }) => admit(member),
  'POST /sandbox/merchant': playMerchant,
  'POST /sandbox/review': playReviewer,
  'POST /sandbox/ban': banRoom,
  'POST /sandbox/races': ({ member }) => startRaces(member),
}

/**
 * A control that returns nothing is answered with `null`, so the body is still JSON. A wrong
 * method misses like a wrong path, since both make up the key; the 404 then lists the valid keys.
 * Refusals from controls outside `answerOf`, such as one from `call.member` for admit, pass
 * through to the caller.
 */
export function answerControl(call: Call, response: ServerResponse) {
  const control = controls[`${call.method} ${call.path}`]
  if (control) sendJson(response, control(call) ?? null)
  else sendJson(response, `The controls are: ${Object.keys(controls).join(', ')}`, 404)
}

/** Plays the payment provider whose stand-in the tester told to succeed. */
function takePayment(call: Call) {
  // `orderInfo` is handed over as it arrived, because `text` would turn an object into an empty
  // string.
  return answerOf(() => ({
    msg: '支付成功',
    data: completePayment(call.text('provider'), call.values.orderInfo),
  }))
}

/** Plays the mall's merchant and its carrier. */
function playMerchant(call: Call) {
  // `act` is the name of a function in `merchant`, and what that function returns becomes the
  // message.
  const act = merchant[call.text('act') as keyof typeof merchant]
  return answerOf(() => ({ msg: act ? act() : refuse('商家不会这样做'), data: null }))
}

/** Plays the platform's reviewer: `accept` 1 approves, a video with a `score`; else `reason` says why not. */
function playReviewer(call: Call) {
  return answerOf(() => {
    const accepts = call.flag('accept')
    // An absent score reads as 0 and becomes 90, so a score of 0 cannot be given.
    const score = call.number('score') || 90
    review(call.member, { accepts, reason: call.text('reason'), score })
    return { msg: accepts ? '申请已通过' : '申请已拒绝', data: null }
  })
}

/** Plays the platform's supervisors, who ban the room in which the member streams. */
function banRoom(call: Call) {
  return answerOf(() => {
    // Reading `call.member` in here keeps its refusal inside `answerOf`, so a tester who is not
    // logged in gets a code, too.
    const isLive = ({ manager_id, status }: LiveRoom) =>
      manager_id === call.member.id && status === RoomStatus.live
    const room = liveRooms.find(isLive) ?? refuse('您没有正在进行的直播')
    endSession(room, RoomStatus.banned)
    // The reason is on the room before `cutOff` runs, so whoever asks after the cut finds it.
    room.ban_reason = call.text('reason') || '直播内容涉及违规信息'
    cutOff(room)
    return { msg: '直播间已封禁', data: null }
  })
}

/**
 * A ban without a running stream gives `{ code: 0, msg: '您没有正在进行的直播', data: null }`. Errors of
 * other kinds are thrown on, so that faults of the sandbox do not pass for refusals.
 */
function answerOf(act: () => { msg: string; data: unknown }) {
  try {
    return { code: 1, ...act() }
  } catch (error) {
    if (!(error instanceof Refusal)) throw error
    return { code: error.code, msg: error.message, data: null }
  }
}
