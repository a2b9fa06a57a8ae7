/*
 * Supplies and stores a new member's first profile: a choice of avatars, a random nickname and the
 * update itself. The update checks its fields first and writes to the member in a single step at
 * the end.
 */
import { answers, refuse } from '../../answers.ts'
import { avatar } from '../../records/pictures.ts'
import { regionTree } from '../../records/regions.ts'
import { day } from '../../records/seeded.ts'

const FIRST = ['追风的', '爱笑的', '不服输', '早起的', '海边的', '慢跑的', '元气']
const SECOND = ['小鹿', '海鸥', '少年', '橘猫', '船长', '豆浆', '飞鱼']
/**
 * `Math.random()` stays below 1, so the index never passes the last word.
 */
const anyOf = (words: string[]) => words[Math.floor(Math.random() * words.length)]

/** What a new member needs to fill in the first profile. */
export default answers({
  main: {
    '/v1/user/avatar/lists': () =>
      Array.from({ length: 14 }, (_, index) => ({
        id: index + 1,
        image: avatar(index + 1, 1 + (index % 2)),
      })),
    '/user/index/randNickname': () => `${anyOf(FIRST)}${anyOf(SECOND)}`,
  },
  new: {
    '/v1/member/updateProfile': (call) => {
      const { member } = call
      const sex = call.number('sex', '请选择您的性别')
      const birthday = call.text('birthday', '请选择您的生日')
      const city_code = call.text('city_code', '请选择您的地址')
      // Cities are the second level of the region tree, so one level of children is opened up and
      // a province's code finds nothing.
      const city = regionTree
        .flatMap(({ children = [] }) => children)
        .find(({ value }) => value === city_code)
      if (!city) return refuse('请选择您的地址')
      if (sex !== 1 && sex !== 2) refuse('请选择您的性别')
      // Dates compare as text in the order of time; a birthday of today is still accepted.
      if (birthday > day()) refuse('您选择的出生日期不太科学')
      // The object is built in full before it is assigned, so a missing nickname or avatar refuses
      // the request without leaving half a profile. The city's name comes from the tree, not from
      // the request.
      Object.assign(member, {
        sex,
        birthday,
        city_code,
        user_nickname: call.text('user_nickname', '昵称不能为空'),
        province_code: call.text('province_code', '请选择您的地址'),
        district_code: call.text('district_code', '请选择您的地址'),
        cityname: city.label,
        avatar: call.text('avatar', '请选择头像'),
        is_initial: false,
      })
    },
  },
})
