/*
 * Answers the pages around coins: daily check-in, tasks that earn coins, and the wallet with its
 * records. The handlers pass the member on to the records, which hold the rules.
 */
import { answers, succeed } from '../../answers.ts'
import { checkedInToday, checkIn, checkInState } from '../../records/members/checkIns.ts'
import { coinRecordsOf } from '../../records/members/coinRecords.ts'
import { claimTask, tasksFor } from '../../records/members/coinTasks.ts'
import { ownRecord } from '../../records/members/members.ts'

export default answers({
  main: {
    '/user/sign/checkSign': ({ member }) => checkedInToday(member),
    '/user/sign/init': ({ member }) => checkInState(member),
    '/user/sign/doSign': ({ member }) => {
      // The success message is reached only if `checkIn` returns, so a refusal thrown there
      // becomes the answer instead.
      checkIn(member)
      return succeed('签到成功')
    },
    '/user/task/receive': (call) => {
      // A missing task number is prompted for before anything is claimed.
      claimTask(call.member, call.number('taskId', '请选择任务'))
      return succeed('领取成功')
    },
    '/user/wallet/Walletindex': ({ member }) =>
      succeed('成功', null, 1, { userinfo: ownRecord(member) }),
    '/user/wallet/UserWallectRecord': (call) => call.dataPage(coinRecordsOf(call.member), 15),
  },
  new: {
    '/v1/task/list': (call) => tasksFor(call.member, call.number('type')),
  },
})
