import { avatar } from '../pictures.ts'
import { type Member, members, registerMember } from './members.ts'

const MOBILE = '13800009999'

/** Who answers for the platform in the chat; it joins when somebody first asks for it. */
export function officialAccount(): Member {
  const account = members.find(({ mobile }) => mobile === MOBILE) ?? registerMember(MOBILE)
  return Object.assign(account, {
    user_nickname: '澜翎官方客服',
    avatar: avatar(31, 2),
    is_initial: false,
  })
}
