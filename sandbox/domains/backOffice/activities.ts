/*
 * Lets a manager list, create, change, and put on or take off the activities for an organisation's
 * staff. The organisation comes from managedOrganisation, and activityIn refuses activities of any
 * other. Creating and editing share form, which checks the fields in turn and refuses at the first
 * fault, before anything is stored. A new activity starts off; changeStatus puts it on, and it has
 * to be taken off again before it can be edited.
 */
import { answers, refuse, succeed } from '../../answers.ts'
import type { Call, Values } from '../../call.ts'
import { cents } from '../../records/money.ts'
import { managedOrganisation } from '../../records/organisations/managerTokens.ts'
import {
  ActivityKind,
  type StaffActivity,
  staffActivities,
  staffActivityRow,
} from '../../records/organisations/staffActivities.ts'
import { staffRanking } from '../../records/organisations/staffRanking.ts'
import { fundBalanceOf } from '../../records/organisations/tenantFunds.ts'

const LONGEST_NAME = 20
const TIME = /^\d{4}-\d{2}-\d{2} \d{2}:\d{2}:\d{2}$/

function activityIn(call: Call): StaffActivity {
  const activity = staffActivities.get(call.number('id', '请选择活动'))
  // An unknown id and an activity of another organisation get the same refusal, so the answer
  // doesn't tell them apart.
  return activity?.tenant_id === managedOrganisation(call).id ? activity! : refuse('活动不存在')
}

/** Also those that are taken off or deleted, the latest first. */
function list(call: Call) {
  const { id } = managedOrganisation(call)
  const own = staffActivities.filter(({ tenant_id }) => tenant_id === id).reverse()
  return call.dataPage(own.map((activity) => staffActivityRow(activity)))
}

/** An amount for each place, which the fund can pay. */
function prizes(call: Call): StaffActivity['awards'] {
  // The rank follows the place in the list, whatever rank the form sends. The balance may be text:
  // "100" becomes 100, while an empty one becomes 0 and is refused.
  const awards = call.list<Values>('awards').map(({ balance }, index) => {
    const amount = Number(balance)
    // An amount that cents would change, such as one with a fraction of a cent, is refused rather
    // than rounded.
    const isAmount = amount > 0 && cents(amount) === amount
    return isAmount
      ? { balance: amount, rank: index + 1 }
      : refuse(`请填写第${index + 1}名的奖金，或删除该名次`)
  })
  // Sums of fractions drift (0.1 + 0.2 gives 0.30000000000000004), which could put a total that
  // just fits above the balance. A total equal to the balance passes.
  const total = cents(awards.reduce((sum, { balance }) => sum + balance, 0))
  if (total > fundBalanceOf(managedOrganisation(call))) refuse('奖金总额超出基金余额')
  return awards
}

function kilometres(call: Call, name: string): number {
  const distance = call.number(name)
  // Zero passes, and NaN is refused too, since it fails the comparison.
  return distance >= 0 ? distance : refuse('公里数不能小于0')
}

function form(call: Call) {
  const type = call.number('type')
  if (!Object.values<number>(ActivityKind).includes(type)) refuse('请选择活动类型')
  const name = call.text('name', '请输入活动名称')
  if (name.length > LONGEST_NAME) refuse(`活动名称不能超过${LONGEST_NAME}个字`)
  const [begin_time, end_time] = [call.text('begin_time'), call.text('end_time')]
  if (!TIME.test(begin_time) || !TIME.test(end_time)) refuse('请选择活动时间')
  // Works on text because TIME has fixed the length and order of the parts. Equal times are
  // refused.
  if (end_time <= begin_time) refuse('活动结束时间应晚于开始时间')
  const join_type = call.number('join_type')
  if (![1, 2, 3, 4].includes(join_type)) refuse('请选择活动参与成员')
  // A mileage activity has no target and keeps 0, whatever the form says. The others need more
  // than 0, which kilometres alone would let through.
  const need_distance = type === ActivityKind.mileage ? 0 : kilometres(call, 'need_distance')
  if (type !== ActivityKind.mileage && !need_distance) refuse('请填写目标里程')
  const [min_speed, max_speed] = [call.number('min_speed'), call.number('max_speed')]
  // The larger number is the slower pace: 240 to 480 passes, 240 to 200 does not, and equal values
  // do.
  if (max_speed < min_speed) refuse('最慢配速不能快于最快配速')
  return {
    type,
    name,
    begin_time,
    end_time,
    join_type,
    need_distance,
    min_speed,
    max_speed,
    image: call.text('image', '请上传活动封面'),
    description: call.text('description'),
    can_join_type: call.number('can_join_type'),
    pre_day_distance: kilometres(call, 'pre_day_distance'),
    pre_min_distance: kilometres(call, 'pre_min_distance'),
    rank_type: call.number('rank_type'),
    is_join_show: call.number('is_join_show'),
    awards: prizes(call),
  }
}

/** A new activity is there for the staff once it is put on. */
function add(call: Call) {
  const { id: tenant_id } = managedOrganisation(call)
  const state = { is_published: false, delete_time: 0, joined: [], are_prizes_paid: false }
  // The state is spread last, so it holds whatever the form contains.
  const activity = staffActivities.add({ ...form(call), tenant_id, ...state })
  return succeed('活动创建成功', staffActivityRow(activity))
}

function edit(call: Call) {
  const activity = activityIn(call)
  if (activity.delete_time) refuse('活动已删除，无法编辑')
  if (activity.is_published) refuse('请下架活动再进行编辑')
  // Only a distance above 0 blocks the edit; staff who joined but have no result yet do not.
  const hasScore = staffRanking(activity).some(({ total_distance }) => total_distance > 0)
  if (hasScore) refuse('已有员工有成绩，无法编辑')
  // The form is checked in full before anything is assigned, so a refusal leaves the activity as
  // it was. The type stays the one it was created with, and the prizes, which may have changed,
  // count as unpaid again.
  Object.assign(activity, form(call), { type: activity.type, are_prizes_paid: false })
  return succeed('活动修改成功')
}

function changeStatus(call: Call) {
  const activity = activityIn(call)
  if (activity.delete_time) refuse('活动已删除')
  // Exactly 1 puts the activity on; any other number takes it off.
  activity.is_published = call.number('status', '请选择上架或下架') === 1
  return succeed(activity.is_published ? '活动已上架' : '活动已下架')
}

export default answers({
  gov: {
    '/api/v1/activity/activity/lists': list,
    '/api/v1/activity/activity/detail': (call) => staffActivityRow(activityIn(call)),
    '/api/v1/activity/activity/add': add,
    '/api/v1/activity/activity/edit': edit,
    '/api/v1/activity/activity/changeStatus': changeStatus,
  },
})
