/*
 * Searches clubs, topics, members and goods by keyword, suggests popular ones beforehand and
 * manages the caller's blocked authors. `type` selects the kind of result, and each kind has its
 * own row shape, while `holds` does the text comparison for them all. Posts are taken from
 * `visiblePosts` for the visitor, so a search does not turn up what that visitor may not see.
 * Blocked authors are read and lifted for the calling member alone.
 */
import { answers, refuse, succeed } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { blocks, blocksOf } from '../../records/members/blocks.ts'
import { type Club, clubs, heatOf, joinOf, JoinStatus, membersOf } from '../../records/clubs.ts'
import { follows, isFollowing } from '../../records/members/follows.ts'
import { type Goods, mallGoods } from '../../records/orders/mallGoods.ts'
import { type Member, memberCard, members } from '../../records/members/members.ts'
import { feedRow, postsOfClub, visiblePosts } from '../../records/posts.ts'
import { topics } from '../../records/topics.ts'

const Kind = { clubs: 0, topics: 1, users: 2, goods: 3 } as const

/**
 * One matching text is enough, and the comparison is sensitive to case.
 */
const holds = (call: Call, ...texts: string[]) =>
  texts.some((text) => text.includes(call.text('keyword')))

/**
 * Part of a mobile number finds a member just as part of a nickname does.
 */
const foundMembers = (call: Call) =>
  members.filter((member) => holds(call, member.user_nickname, member.mobile))

function foundClub(club: Club, viewer?: Member) {
  const { id, avatar, name, description } = club
  // Without a viewer or a join this compares undefined and yields false.
  const isMember = joinOf(club, viewer)?.status === JoinStatus.member
  // `joinstatus` is absent for others, not 0, because spreading false adds no field. `activitynum`
  // is no real count but a figure derived from the id: club 7 gets 7 % 3 = 1.
  return {
    id,
    image: avatar,
    name,
    description,
    ...(isMember && { joinstatus: 1 }),
    browse_num: heatOf(club),
    infonum: {
      membernum: membersOf(club).length,
      dynamicnum: postsOfClub(id, viewer).length,
      activitynum: id % 3,
    },
  }
}

const foundGoods = ({ id, name, images, price, stock, sales }: Goods) => ({
  infotype: 3,
  id,
  name,
  images: images[0],
  price,
  stock,
  sales,
})

/**
 * A `type` that only the suggestions know; it asks for the whole list of topics and not for the
 * popular ones.
 */
const TOPIC_CHOICE = 9

/** What is popular, before anything is searched for; also the topics that a post may choose from. */
function popular(call: Call) {
  if (call.number('type') === TOPIC_CHOICE) return call.rows(topics.all)
  if (call.number('type') === Kind.topics) {
    // The first ten in stored order are taken and then ranked, so an eleventh topic does not
    // appear however often it is read. `toSorted` returns a copy and leaves the records in their
    // order.
    return { topiclist: topics.all.slice(0, 10).toSorted((a, b) => b.read_count - a.read_count) }
  }
  const rows = clubs.all.slice(0, 10).map((club) => ({
    id: club.id,
    name: club.name,
    browse_num: heatOf(club),
  }))
  // As with the topics, only the ten clubs already chosen are ranked by heat.
  return { data: rows.toSorted((a, b) => b.browse_num - a.browse_num) }
}

function search(call: Call) {
  const { visitor } = call
  // An empty keyword would be contained in every text and return everything, so it stops here.
  if (!call.text('keyword', '请输入关键词')) refuse('请输入关键词')
  switch (call.number('type')) {
    case Kind.clubs:
      return call.dataPage(
        clubs.filter(({ name }) => holds(call, name)).map((club) => foundClub(club, visitor)),
      )
    case Kind.topics: {
      // A topic search answers with posts: matching topics are reduced to ids, and the posts on
      // them are listed. A topic without visible posts therefore leaves no trace.
      const found = topics.filter(({ name }) => holds(call, name)).map(({ id }) => id)
      const posts = visiblePosts(visitor).filter(({ topic_id }) => found.includes(topic_id))
      return call.dataPage(posts.map((post) => feedRow(post, visitor)))
    }
    case Kind.users:
      return call.dataPage(
        foundMembers(call).map((member) => ({
          ...memberCard(member),
          follow: isFollowing(visitor, member.id),
        })),
      )
    default:
      // Goods are the fallback, so type 3 and any number not handled above end up here.
      return call.dataPage(mallGoods.filter(({ name }) => holds(call, name)).map(foundGoods))
  }
}

function blockedAuthors(call: Call) {
  // A block whose member cannot be found gives an empty array, which `flatMap` drops, so the list
  // has no row without a person.
  const rows = blocksOf(call.member).flatMap(({ blocked_id, create_time }) => {
    const blocked = members.get(blocked_id)
    return blocked
      ? [{ touserid: blocked_id, articletime: create_time, userinfo: memberCard(blocked) }]
      : []
  })
  return call.dataPage(rows)
}

function liftBlock(call: Call) {
  const { member } = call
  const id = call.number('touserid', '请选择用户')
  // The request names the blocked member, but a block is removed by its own id, so it is first
  // found among the caller's blocks. Nobody can lift the block of someone else this way.
  const block = blocksOf(member).find(({ blocked_id }) => blocked_id === id)
  blocks.remove((block ?? refuse('您没有拉黑此用户')).id)
  return succeed('已取消拉黑')
}

export default answers({
  main: {
    '/search/search/GetSearchData': popular,
    '/search/search/GetSearchResultData': search,
    '/dynamic/dynamic_detail/DynamicBlockList': blockedAuthors,
    '/dynamic/Interactive/CancelBlockUseridDynamic': liftBlock,
  },
  new: {
    '/v1/article/article/list': (call) => {
      // Title and content are compared separately, so the keyword must lie wholly within one of
      // them.
      const found = visiblePosts(call.visitor).filter((post) =>
        holds(call, post.title, post.content),
      )
      return call.page(found.map((post) => feedRow(post, call.visitor)))
    },
    '/v1/member/list': (call) =>
      call.page(
        foundMembers(call).map((member) => ({
          ...memberCard(member),
          fans_count: follows.filter(({ followed_id }) => followed_id === member.id).length,
          dynamic_count: visiblePosts().filter(({ member_id }) => member_id === member.id).length,
          is_follow: isFollowing(call.visitor, member.id),
        })),
      ),
  },
})
