/*
 * Adds an activity or competition to a member's favourites or takes it out, after checking the
 * action, the type and the object in turn.
 */
import { answers, refuse } from '../answers.ts'
import { activityOf } from '../records/activities.ts'
import { competitionOf } from '../records/competitions.ts'
import { FavouriteType, setFavourite } from '../records/favourites.ts'

const ADD = 1
const REMOVE = 2

/** Only what exists can become a favourite. */
const finders: Record<number, (id: number) => unknown> = {
  [FavouriteType.competition]: competitionOf,
  [FavouriteType.activity]: activityOf,
}

export default answers({
  main: {
    '/user/Favorites/doAction': (call) => {
      const { member } = call
      const type = call.number('object_type', '请选择收藏类型')
      const action = call.number('type', '请选择操作')
      // Without this check any number other than 1 would remove the favourite, since only ADD is
      // compared below.
      if (![ADD, REMOVE].includes(action)) refuse('请选择操作')
      const id = call.number('object_id', '请选择收藏对象')
      const find = finders[type] ?? refuse('不支持收藏该内容')
      // Called for its refusal alone; the object found is not needed.
      find(id)
      setFavourite(member, type, id, action === ADD)
    },
  },
})
