/*
 * Runs the social feed: listing, publishing, marking and reporting posts, along with topics,
 * member search and club packages. The listings start from `visiblePosts` for the person asking,
 * narrow that by their own conditions and end in `feed`, which applies the keyword and pages the
 * rows. Reading is done as `call.visitor`, while following, publishing, marking and reporting use
 * `call.member`. Marks change the lists of members held by the post itself, so later rows are
 * built from the changed post.
 */
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { clubPackages, packageRow } from '../../records/clubPackages.ts'
import { clubJoins, clubOf, joinOf, JoinStatus } from '../../records/clubs.ts'
import { follows, isFollowing } from '../../records/members/follows.ts'
import { setMark } from '../../records/marks.ts'
import { memberCard, members } from '../../records/members/members.ts'
import {
  feedRow,
  type Post,
  postOf,
  publishPost,
  topicRow,
  visiblePosts,
} from '../../records/posts.ts'
import { addReport, reportReasons } from '../../records/reports.ts'
import { ownAttachedRun } from '../../records/runs/runs.ts'
import { topicCategories, topicNamed, topics } from '../../records/topics.ts'

/**
 * The `type` that asks for club posts in the listings; for marks the same field has another
 * meaning, see `COLLECTION`.
 */
const CLUB_POSTS = 3
const COLLECTION = 2

/**
 * A `club_id` of 0 means that the post belongs to no club.
 */
const isClubPost = (post: Post) => post.club_id > 0

function feed(call: Call, found: Post[]) {
  const keyword = call.text('keyword')
  // Title and content are searched together, and an empty keyword lets every post through.
  const matching = found.filter((post) => `${post.title}${post.content}`.includes(keyword))
  return call.listPage(matching.map((post) => feedRow(post, call.visitor)))
}

function hotPosts(call: Call) {
  // Either of two fields may ask for club posts, so both are looked at.
  const wantsClubs = [call.number('type'), call.number('club_type')].includes(CLUB_POSTS)
  const club = call.number('club_id')
  const topic = call.number('topic_id')
  // Each condition is switched off by a 0, and those that are set must all hold. Club 4 with topic
  // 7 gives only posts of that club on that topic.
  const found = visiblePosts(call.visitor).filter(
    (post) =>
      (!wantsClubs || isClubPost(post)) &&
      (!club || post.club_id === club) &&
      (!topic || post.topic_id === topic),
  )
  return feed(call, found)
}

/** The posts of the members whom the member follows, or of the member's clubs. */
function followedPosts(call: Call) {
  const { member } = call
  if (call.number('type') !== CLUB_POSTS) {
    // Club posts are left out even when their author is followed; they belong to the other branch.
    const followed = (post: Post) => !isClubPost(post) && isFollowing(member, post.member_id)
    return feed(call, visiblePosts(member).filter(followed))
  }
  // Only full membership counts, so an application still waiting does not bring in the posts of
  // its club.
  const own = clubJoins
    .filter((join) => join.member_id === member.id && join.status === JoinStatus.member)
    .map((join) => join.club_id)
  return feed(
    call,
    visiblePosts(member).filter((post) => own.includes(post.club_id)),
  )
}

function publish(call: Call) {
  const { member } = call
  // A single "0" is how a post without pictures arrives. It has to be caught before the field is
  // read as a list, so that it does not pass for a picture.
  const imgs = call.text('photo_urls') === '0' ? [] : call.list<string>('photo_urls')
  const video_path = call.text('video_path')
  const content = call.text('content')
  // One of text, pictures or video is enough; a title alone is not.
  if (!content && !imgs.length && !video_path) refuse('请输入动态内容')
  if (content.length > 700) refuse('动态内容不能超过700字')
  if (imgs.length > 9) refuse('最多上传9张图片')
  const club_id = call.number('club_id')
  // Without a club the check is skipped. Someone who never applied has no join at all, so the
  // comparison is with undefined and refuses as well.
  if (club_id && joinOf(clubOf(club_id), member)?.status !== JoinStatus.member) {
    refuse('加入社群后才能在社群中发布动态')
  }
  // A title over 20 characters is shortened silently, unlike content over 700, which was refused
  // above. An unknown topic becomes 0 and does not stop the post. The attached run is looked up
  // while this object is built, so if that fails nothing is published.
  const post = publishPost({
    member_id: member.id,
    club_id,
    title: call.text('title').slice(0, 20),
    content,
    imgs,
    video_path,
    display_level: call.number('display_level'),
    topic_id: topics.get(call.number('topic_id'))?.id ?? 0,
    address_name: call.text('address_name'),
    latitude: call.number('latitude'),
    longitude: call.number('longitude'),
    record_run: ownAttachedRun(member, call.number('sport_record_id')),
  })
  return post.id
}

/**
 * Builds the handler for setting a mark or for taking it away, so both paths choose the post and
 * the list of members in the same way.
 */
const mark = (on: boolean) => (call: Call) => {
  const { member } = call
  // Looked up on behalf of the member, so a post hidden from them cannot be marked by guessing its
  // id.
  const post = postOf(call.number('article_id', '请选择动态'), member)
  // Type 2 means the collection; every other number falls to the likes.
  setMark(call.number('type') === COLLECTION ? post.collected_by : post.liked_by, member, on)
}

const report = (kind: 'post' | 'comment') => (call: Call) => {
  const reason_id = call.number('report_id', '请选择举报类型')
  // The reason must be one of the offered ones, so no report is stored with an id that cannot be
  // resolved later.
  if (!reportReasons.some((reason) => reason.id === reason_id)) refuse('请选择举报类型')
  addReport({
    member_id: call.member.id,
    kind,
    object_id: call.number('id', '请选择举报对象'),
    reason_id,
    content: call.text('content', '请输入举报内容'),
  })
}

export default answers({
  main: {
    '/home/article/hotLists': hotPosts,
    '/home/article/attentionLists': followedPosts,
    '/home/article/detail': (call) => {
      const post = postOf(call.number('id', '请选择动态'), call.visitor)
      // Counted only once the post was found for this visitor, and before the row is built.
      post.browse_num++
      return feedRow(post, call.visitor)
    },
    '/home/article/setArticle': publish,
    '/home/article/verifySend': (call) => Boolean(call.member),
    '/home/article/setArticleRecord': mark(true),
    '/home/article/cancelRecord': mark(false),

    '/home/article_topic/cateLists': () => topicCategories,
    '/home/article_topic/lists': (call) => {
      const category = call.number('category_id')
      // Category 0 and an unset flag switch off their conditions, and an empty keyword matches
      // every name.
      const found = topics.filter(
        (topic) =>
          (!category || topic.category_id === category) &&
          (!call.flag('is_recommend') || topic.is_recommend) &&
          topic.name.includes(call.text('keyword')),
      )
      return call.listPage(found.map((topic) => topicRow(topic, call.visitor)))
    },
    '/home/article_topic/setArticleTopic': (call) => {
      const { member } = call
      // The name is cut to 20 characters before the lookup, so two longer names with the same
      // beginning lead to the same topic.
      return topicRow(topicNamed(call.text('name', '请输入话题名称').slice(0, 20)), member)
    },

    '/home/Index/searchUser': (call) => {
      const found = members.filter((one) => one.user_nickname.includes(call.text('keyword')))
      // `visiblePosts` is called without a viewer here, so the number of posts shown for a member
      // does not depend on who searches.
      return call.listPage(
        found.map((one) => ({
          ...memberCard(one),
          fans_count: follows.filter((follow) => follow.followed_id === one.id).length,
          dynamic_count: visiblePosts().filter((post) => post.member_id === one.id).length,
          is_follow: isFollowing(call.visitor, one.id) ? 1 : 0,
        })),
      )
    },
    '/home/Course/lists': (call) =>
      call.listPage(
        clubPackages.filter((item) => item.name.includes(call.text('keyword'))).map(packageRow),
      ),

    '/home/report/lists': () => reportReasons,
    '/home/toreport/setReport': report('post'),
    '/home/comment_report/setReport': report('comment'),
  },
})
