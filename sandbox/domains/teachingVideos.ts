/*
 * Lists, shows and adds the teaching videos of instructors. An upload needs the member's own
 * instructor record, whose id must match the one sent with the form; lists and details ask for no
 * such record.
 */
import { answers, refuse, succeed } from '../answers.ts'
import type { Call } from '../call.ts'
import { ownInstructor } from '../records/instructors/socialInstructors.ts'
import { teachingVideoRecord, teachingVideos } from '../records/instructors/teachingVideos.ts'
import { moment, newestFirst } from '../records/seeded.ts'

const LONGEST_NAME = 12

function upload(call: Call) {
  const { id } = ownInstructor(call.member)
  if (call.number('social_instructor_id') !== id) refuse('只能上传自己的教学视频')
  const video_url = call.text('video_url', '请先上传教学视频')
  const content = call.text('content')
  // The title is the first 12 characters of the description, or a general title when that is
  // empty.
  const name = content.slice(0, LONGEST_NAME) || '教学视频'
  const film = { social_instructor_id: id, name, content, video_url, views: 0 }
  return succeed('上传成功', teachingVideos.add({ ...film, create_time: moment() }).id)
}

export default answers({
  main: {
    '/social/video/lists': (call) => {
      const instructor = call.number('social_instructor_id')
      // An instructor number of 0 matches the videos of all instructors.
      const found = teachingVideos.filter(
        ({ social_instructor_id }) => !instructor || social_instructor_id === instructor,
      )
      return call.listPage(newestFirst(found).map(teachingVideoRecord))
    },
    '/social/video/detail': (call) => {
      const film = teachingVideos.get(call.text('id', '请选择视频')) ?? refuse('该视频已被删除')
      // Raised on the stored film before the record is made, so the answer already counts this
      // view.
      film.views += 1
      return teachingVideoRecord(film)
    },
    '/social/video/add': upload,
  },
})
