/*
 * Tells whether a member has a registered face photo, and adds, checks or deletes it, with the
 * photos themselves held by the face photo records.
 */
import { answers, succeed } from '../answers.ts'
import { recognise } from '../records/members/faceChecks.ts'
import { facePhotos, photoOf, registerFace } from '../records/members/facePhotos.ts'

/** The faces that the gates of the smart gyms let in. */
export default answers({
  main: {
    '/user/profile/canJoinAI': ({ member }) => {
      const photo = photoOf(member)
      return photo
        ? { has_face: 1, faceinfo: { update_time: photo.update_time } }
        : { has_face: 0, faceinfo: null }
    },
    '/user/profile/addFace': async (call) => {
      // Awaited, so that success is answered only after the registration has finished without
      // failing.
      await registerFace(call.member, call.files)
      return succeed('录入成功')
    },
    '/user/profile/checkFace': recognise,
    '/user/profile/deleteFace': ({ member }) => {
      const photo = photoOf(member)
      // Deleting without a photo is no error, so a repeated call succeeds too.
      if (photo) facePhotos.remove(photo.id)
      return succeed('删除成功')
    },
  },
})
