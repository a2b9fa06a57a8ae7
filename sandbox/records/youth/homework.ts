import { readSeconds } from '../../../src/values/dates.ts'
import { paceOf, runs } from '../runs/runs.ts'
import { moment } from '../seeded.ts'
import type { Student } from './students.ts'

interface Homework {
  id: number
  name: string
  /** How many runs it takes. */
  runs: number
  /** The least length of each, in kilometres. */
  distance: number
  /** The fast and the slow end of the pace, in seconds a kilometre. */
  paces: [number, number]
  /** Days until the deadline. */
  days: number
}

const HOMEWORK: Homework[] = [
  { id: 1, name: '周末慢跑', runs: 4, distance: 1.5, paces: [360, 540], days: 6 },
  { id: 2, name: '体测备考跑', runs: 6, distance: 1, paces: [300, 420], days: 13 },
  { id: 3, name: '亲子环湖跑', runs: 2, distance: 3, paces: [420, 600], days: 20 },
  { id: 4, name: '暑期耐力挑战', runs: 10, distance: 2, paces: [330, 480], days: 27 },
  { id: 5, name: '开学热身跑', runs: 3, distance: 1, paces: [330, 480], days: -30 },
]

const deadlineOf = ({ days }: Homework) => moment(days, '22:00').slice(0, 16)

/** The runs that the parent has uploaded for a homework in time, as far as they keep its rule. */
function doneBy(student: Student, homework: Homework) {
  const { id, distance, paces } = homework
  return runs.filter(
    (run) =>
      run.homework_id === id &&
      run.student_id === student.id &&
      run.member_id === student.member_id &&
      run.is_valid &&
      run.end_time <= readSeconds(deadlineOf(homework)) &&
      run.distance >= distance &&
      paceOf(run) >= paces[0] &&
      paceOf(run) <= paces[1],
  )
}

/** A student's homework as the app reads it; what is over only when all is asked for. */
export const homeworkOf = (student: Student, all: boolean) =>
  HOMEWORK.filter(({ days }) => all || days > 0).map((homework) => ({
    id: homework.id,
    name: homework.name,
    tot_num: homework.runs,
    completed_num: doneBy(student, homework).length,
    end_time: deadlineOf(homework),
    rule: {
      all_times: homework.runs,
      distance: homework.distance,
      min_speed: homework.paces[0],
      max_speed: homework.paces[1],
    },
  }))
