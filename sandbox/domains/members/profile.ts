/*
 * Saves the member's profile and hobbies and gives their record back. Both setters change the
 * shared member record in place, so other pages that read that record see the new values.
 */
import { answers, refuse, succeed } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { hobbies } from '../../records/members/hobbies.ts'
import { ownRecord } from '../../records/members/members.ts'
import { day } from '../../records/seeded.ts'

/**
 * Needs an entry for each character in the pattern of `saveProfile`, which looks them up without a
 * fallback.
 */
const escapes: Record<string, string> = {
  '<': '&lt;',
  '>': '&gt;',
  '&': '&amp;',
  '"': '&quot;',
  "'": '&apos;',
}

function saveProfile(call: Call) {
  const { member } = call
  const sex = call.number('sex', '请选择您的性别')
  const birthday = call.text('birthday', '请选择您的生日')
  const signature = call.text('signature')
  if (call.number('userid') !== member.id) refuse('只能修改自己的资料')
  if (sex !== 1 && sex !== 2) refuse('请选择您的性别')
  // Compares as text, which matches date order while both sides are written year first with padded
  // parts. Today itself passes.
  if (birthday > day()) refuse('您选择的出生日期不太科学')
  // Spreading counts code points, so an emoji of two UTF-16 units counts once. The limit applies
  // before escaping: fifty "<" pass and are stored as 200 characters.
  if ([...signature].length > 50) refuse('个性签名最多50个字符')
  const user_nickname = call.text('user_nickname', '昵称不能为空')
  if ([...user_nickname].length > 32) refuse('昵称最多32个字符')
  // Comes after all the checks, so a refused call leaves the record untouched.
  Object.assign(member, {
    user_nickname,
    sex,
    birthday,
    signature: signature.replace(/[<>&"']/g, (sign) => escapes[sign]!),
    avatar: call.text('avatar'),
    cityname: call.text('cityname'),
    province_code: call.text('province_code'),
    city_code: call.text('city_code'),
    district_code: call.text('district_code'),
  })
  return succeed('更新成功')
}

export default answers({
  main: {
    '/user/Interactive/SetUserInfo': saveProfile,
    '/v1/user/hobby/lists': (call) => {
      const own = new Set(call.member.hobby.map(({ id }) => id))
      const tags = hobbies.map((hobby) => ({ ...hobby, is_choose: own.has(hobby.id) ? 1 : 0 }))
      return call.dataPage(tags)
    },
    '/v1/user/hobby/setHobby': (call) => {
      // The chosen set replaces the old one. Duplicates collapse, unknown ids fall away, and the
      // order is that of `hobbies`.
      const ids = new Set(call.list('hobbys', '请选择兴趣爱好').map(Number))
      call.member.hobby = hobbies
        .filter(({ id }) => ids.has(id))
        .map(({ id, name }) => ({ id, name }))
      return succeed('保存成功')
    },
  },
  new: {
    '/v1/member/info': (call) => ownRecord(call.member),
  },
})
