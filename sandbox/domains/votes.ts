import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { voteRecord, votes } from '../records/votes.ts'

const shown = ({ visitor }: Call) =>
  votes.filter(({ is_sale }) => is_sale).map((vote) => voteRecord(vote, visitor))

export default answers({
  main: {
    '/home/vote/lists': (call) => {
      const [kind, object] = [call.number('relate_type'), call.number('object_id')]
      return call.listPage(
        shown(call).filter(
          ({ relate_type, object_id }) =>
            (!kind || relate_type === kind) && (!object || object_id === object),
        ),
      )
    },
    '/home/vote/detail': (call) =>
      shown(call).find(({ id }) => id === call.number('id', '请选择投票')) ??
      refuse('投票不存在或已下架'),
  },
})
