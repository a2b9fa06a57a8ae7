/*
 * Seeds the films of social instructors and shapes them for an answer. The lessons are matched to
 * instructors by position, so LESSONS has to keep the order of the instructors' sports.
 */
import type { TeachingVideoRecord } from '../../../src/domains/instructors/instructor.ts'
import { Collection, type Kept } from '../collection.ts'
import { video } from '../pictures.ts'
import { moment } from '../seeded.ts'
import { socialInstructors } from './socialInstructors.ts'

/** A film in which a social instructor teaches. */
interface TeachingVideo extends Kept<TeachingVideoRecord, 'avatar'> {
  social_instructor_id: number
  content: string
  create_time: string
}

const LESSONS = [
  '起势与呼吸',
  '热身三分钟',
  '正手发球要领',
  '水中漂浮第一课',
  '四八拍基础步',
  '步法与重心',
  '跑后拉伸',
]

/** Two rounds of lessons, so that the list has a second page. */
export const teachingVideos = new Collection<TeachingVideo>(() =>
  [0, 1].flatMap((round) =>
    socialInstructors.all.slice(0, LESSONS.length).map(({ id }, index) => {
      // The second round marks its titles as advanced and moves the video numbers up by ten: 1 to
      // 7 in the first round, 11 to 17 in the second.
      const name = round ? `${LESSONS[index]}（进阶）` : LESSONS[index]!
      return {
        social_instructor_id: id,
        name,
        content: `${name}：跟着口令慢慢来，量力而行。`,
        video_url: video(index + 1 + round * 10),
        views: 320 - index * 37 + round * 11,
        create_time: moment(round - 30 + index, '09:00'),
      }
    }),
  ),
)

/**
 * Swaps the instructor's id for their avatar, read at the time of the answer, so a later change of
 * the avatar shows on older films too.
 */
export function teachingVideoRecord({ social_instructor_id, ...film }: TeachingVideo) {
  const { avatar } = socialInstructors.get(social_instructor_id)!
  return { ...film, avatar }
}
