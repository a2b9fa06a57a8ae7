import { answers } from '../answers.ts'
import { ownSchool, schoolIdentity } from '../records/schools/schoolMembers.ts'
import { schoolNotices } from '../records/schools/schoolNotices.ts'

export default answers({
  main: {
    '/school/profile/authList': ({ member }) => schoolIdentity(member),
    '/school/notice/lists': (call) => {
      const school = ownSchool(call)
      const type = call.number('type')
      return call.listPage(
        schoolNotices.filter((notice) => notice.school_id === school && notice.type === type),
      )
    },
  },
})
