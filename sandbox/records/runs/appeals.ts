/*
 * Keeps runners' appeals and the school's answers as one list of messages, each tied to a run by
 * its id. What is shown for a run and the appeals that a member has used are both worked out from
 * this list, so there is no counter to keep in step. A new appeal is stored only after every check
 * has passed.
 */
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import type { Member } from '../members/members.ts'
import { type Run, RunKind, runs } from './runs.ts'
import { ANSWERED_RUN } from './seedRuns.ts'

const Author = { runner: 1, school: 2 } as const
/** Appeals that a student has in a term. */
const APPEALS = 3
const LONGEST = 250

interface AppealMessage {
  id: number
  run_id: number
  type: number
  content: string
}

const messages = new Collection<AppealMessage>(() => [
  { run_id: ANSWERED_RUN, type: Author.runner, content: '南门在施工，绕行了一段，请核对轨迹。' },
  {
    run_id: ANSWERED_RUN,
    type: Author.school,
    content: '已核对，当天路线确有封闭，本次不计入缺勤。',
  },
])

export const appealOf = (run: Run) =>
  messages.filter(({ run_id }) => run_id === run.id).map(({ type, content }) => ({ type, content }))

export const appealQuota = ({ id }: Member) => ({
  is_appeal_times: 1,
  appeal_times: APPEALS,
  count: messages.filter(
    ({ run_id, type }) => type === Author.runner && runs.get(run_id)?.member_id === id,
  ).length,
})

export function addAppeal(member: Member, run: Run, content: string): void {
  if (run.member_id !== member.id) refuse('只能对自己的运动记录申诉')
  if (run.type !== RunKind.school || run.is_valid) refuse('该运动记录无需申诉')
  // Any message blocks a second appeal, so the run with the seeded answer is refused here too.
  if (appealOf(run).length) refuse('该运动记录已申诉')
  if (content.length > LONGEST) refuse(`申诉内容长度不超过${LONGEST}个字符`)
  const { appeal_times, count } = appealQuota(member)
  if (count >= appeal_times) refuse('您已使用完所有次数，无法提交申诉')
  messages.add({ run_id: run.id, type: Author.runner, content })
}
