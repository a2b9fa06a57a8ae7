/*
 * Reads posts, topics and search results from the server for the sport circle and publishes to it.
 * Most reads go through Find and hand the answer straight back, while Recomment passes a store key
 * to findKept, and CommentCount later patches the feed under that same key. The search history
 * lives apart from both, in the wrapper's content storage, behind a getter and setter pair.
 * Callers share the single instance exported at the end.
 */
import { DataService } from './DataService'
import { findKept } from './keptAnswers'
import { ServiceBase, type Fields } from './ServiceBase'

type Id = number | string

interface Feed {
  list?: { id: Id; comment_count?: number }[]
}

const FEED = 'MC_Recomment'
const HISTORY = 'ZIR_HotKey'
const HISTORY_LENGTH = 10

/** The sport circle: its feeds, topics, searches and the search history of this phone. */
class MotionCircleServiceClass extends ServiceBase {
  Recomment({ page, size, type, keyword }: Fields) {
    return findKept(this.ApiInfo.MotionCircle.Recomment, FEED, { page, size, keyword, type })
  }

  /** Writes a post's new comment count into the feed that the store keeps. */
  CommentCount(id: Id, count: number): void {
    // Before the first feed is read, or when its list is empty, there is nothing to patch, and
    // listeners get no event either.
    const feed = this.Wrapper.$getStoreValue(FEED) as Feed | undefined
    if (!feed?.list?.length) return
    // Ids are compared as strings because callers may pass '5' for a post whose id is 5. A
    // matching post is replaced by a copy and the rest keep their identity.
    const list = feed.list.map((post) =>
      String(post.id) === String(id) ? { ...post, comment_count: count } : post,
    )
    void this.Wrapper.$setStoreValue(FEED, { ...feed, list })
    // Emitted after the store write, so a listener that reads the feed finds the new count.
    this.Wrapper.$emit('update_comment_counter')
  }

  Follow({ page, size, type, keyword }: Fields) {
    return this.Find(this.ApiInfo.MotionCircle.Follow, { page, size, type, keyword })
  }

  Publish(post: Fields) {
    return this.Wrapper.$onPostApi({
      apiInfo: this.ApiInfo.MotionCircle.Publish,
      stateName: 'MotionCirclePublishDynaimc',
      data: post,
    })
  }

  NewTopic(name: string) {
    return this.Wrapper.$onPostApi({
      apiInfo: this.ApiInfo.MotionCircle.NewTopic,
      stateName: 'NewTopic',
      data: { name },
    })
  }

  TopicTypeList() {
    return this.Find(this.ApiInfo.MotionCircle.TopicTypeList)
  }

  SearchByTopic(query?: Fields) {
    return this.Find(this.ApiInfo.MotionCircle.SearchByTopic, query)
  }

  SearchByCourse(query?: Fields) {
    return this.Find(this.ApiInfo.MotionCircle.SearchByCourse, query)
  }

  SearchByClub(query?: Fields) {
    return this.Find(this.ApiInfo.Club.List, query)
  }

  /**
   * The type is assigned last, so 2 replaces a type that the query already holds, and it is
   * written into the caller's own object.
   */
  SearchByAssociation(query: Fields) {
    return this.SearchByClub(Object.assign(query, { type: 2 }))
  }

  SearchByUser(query?: Fields) {
    return this.Find(this.ApiInfo.MotionCircle.SearchByUser, query)
  }

  /**
   * Asks the same entry as Recomment, but through Find and without the feed's store key.
   */
  SearchByDynamic(query?: Fields) {
    return this.Find(this.ApiInfo.MotionCircle.Recomment, query)
  }

  /** What was searched for, newest first; a keyword that is assigned joins the history. */
  get KeywordByConditionSearch(): string[] {
    const history = this.Wrapper.$getContent<string[]>(HISTORY)
    return Array.isArray(history) ? history : []
  }

  set KeywordByConditionSearch(keyword: string) {
    const history = this.KeywordByConditionSearch
    // A repeated keyword keeps its old place instead of moving to the front. An empty one is
    // ignored.
    if (!keyword || history.includes(keyword)) return
    // The newest goes first and the slice drops the oldest: with ten kept, an eleventh pushes out
    // the last.
    this.Wrapper.$setContent(HISTORY, [keyword, ...history].slice(0, HISTORY_LENGTH), true)
  }

  ClearKeywordByConditionSearch(): void {
    this.Wrapper.$removeContent(HISTORY, true)
  }

  BannerList() {
    return DataService.Slides(DataService.SlidesType.MotionCircle)
  }

  /** Answers are always read afresh, so there is nothing to clear. */
  $Clear(_key?: string): void {}
}

export const MotionCircleService = new MotionCircleServiceClass()
