import { FavouriteKind, toggleFavourite } from './favourite'
import { ServiceBase, type Fields } from './ServiceBase'

type Id = number | string

/** Activities that members join. Signing up is `CompetitionService.Register`. */
class ActivityServiceClass extends ServiceBase {
  MyList({ page = 1, size = 5, state }: { page?: number; size?: number; state?: Id }) {
    return this.Find(this.ApiInfo.Activity.MyList, { page, size, state })
  }

  HotSignup(query: Fields) {
    return this.Find(this.ApiInfo.Activity.HotSignUp, query)
  }

  HotSignupOver(query: Fields) {
    return this.HotSignup(query)
  }

  ClubActivityList(query: Fields) {
    return this.Find(this.ApiInfo.Activity.ClubActivityList, query)
  }

  RecommentList(id: Id) {
    return this.Find(this.ApiInfo.Activity.RecommentList, { id })
  }

  Detail(id: Id) {
    return this.FindOne(this.ApiInfo.Activity.Detail, { id })
  }

  DetailByMine(id: Id) {
    return this.FindOne(this.ApiInfo.Activity.DetailByMine, { id })
  }

  /** The projects that an activity offers for signing up. */
  ActivityList(id: Id) {
    return this.Find(this.ApiInfo.Activity.ActivityType, { id })
  }

  ProgromList(id: Id) {
    return this.Find(this.ApiInfo.Activity.ProjectDetail, { id })
  }

  SignUpMemberList(query: { id: Id; page?: number; size?: number; keyword?: string }) {
    const { id, page, size, keyword } = query
    return this.Find(this.ApiInfo.Activity.Member, { id, page, size, page_size: size, keyword })
  }

  FollowOperator(activity: { id: Id; is_follow?: unknown }) {
    return toggleFavourite(activity, FavouriteKind.activity, (fields) =>
      this.PostData(this.ApiInfo.Competition.Follow, fields),
    )
  }
}

export const ActivityService = new ActivityServiceClass()
