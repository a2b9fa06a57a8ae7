import { refuse } from '../../answers.ts'
import { type Member, walletFigures } from './members.ts'
import { endTokensOf } from './tokens.ts'

/** Refuses while the account still holds money. */
export function checkClosable(member: Member) {
  if (walletFigures(member).balance > 0) refuse('您的钱包还有余额，请先提现后再注销')
}

/** Nothing is deleted yet: a member who logs in again within a week has the account back. */
export function closeAccount(member: Member) {
  checkClosable(member)
  member.push_id = ''
  endTokensOf(member)
}
