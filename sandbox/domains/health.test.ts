// @vitest-environment node
import { expect, test } from 'vitest'
import { postToMember } from '../chatPosting.ts'
import { members } from '../records/members/members.ts'
import { testSandbox } from '../testSandbox.ts'

const { send, main } = testSandbox()

/**
 * The card's first value selects the kind of result and the second says whose it is.
 */
const sendCard = (from: number, to: number, ...card: unknown[]) =>
  postToMember(members.get(from)!, to, { message_type: 5, content: '分享', extra: card })

// The codes come in the order of looks: member, student, posture, latest. Cards add up, so each
// step keeps what the earlier ones opened.
test('results are open to whoever was sent their card by the owner', async () => {
  const looks = {
    member: () => send(3, '/new/api/v1/tj/body-measure/getReport?member_id=1'),
    student: () => send(3, '/new/api/v1/tj/body-measure/getReport?student_id=1'),
    posture: () => main(3, '/v1/teen_user/report/detail?report_id=1'),
    latest: () => main(3, '/v1/teen_user/report/getLast?member_child_id=1'),
  }
  const open = async () => {
    const answers = await Promise.all(Object.values(looks).map((look) => look()))
    return answers.map(({ code }) => code)
  }
  // Member 2 does not own these results, so sending their card opens nothing.
  sendCard(2, 3, 10003, 1)
  expect(await open()).toEqual([0, 0, 0, 0])
  sendCard(1, 3, 10003, 1)
  expect(await open()).toEqual([1, 0, 0, 0])
  sendCard(1, 3, 10001, 1)
  expect(await open()).toEqual([1, 0, 1, 0])
  // An id sent as text counts too, and this card opens two results at once.
  sendCard(1, 3, 10002, '1')
  expect(await open()).toEqual([1, 1, 1, 1])
})
