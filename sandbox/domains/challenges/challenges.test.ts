// @vitest-environment node
import { expect, it } from 'vitest'
import { testSandbox } from '../../testSandbox.ts'

const { main, send } = testSandbox()
/**
 * Two members, so that each rule can be tried from the owner's side and from outside.
 */
const [DEMO, OTHER] = [1, 4]
/**
 * Ids of seeded campaigns, named after the rule that each one tests.
 */
const [SCORED, TEAMS, CAMERA_ONLY, ALBUM_ONLY, ENDED] = [1, 2, 3, 4, 6]
/**
 * A video meant to pass the checks; the cases below spread their own values over it to break one
 * rule at a time.
 */
const film = { video_url: '/files/seed/video/1.mp4', duration: 20.9, upload_type: 1, venue_id: 0 }

// The duration limits are tried just outside their edges, with 1.9 and 31, while the base film has
// 20.9. A null length must be refused too and not pass as 0.
it.each([
  ['that has ended', { subject_id: ENDED }],
  ['with a video from the album', { subject_id: CAMERA_ONLY, upload_type: 2 }],
  ['with a video from the camera', { subject_id: ALBUM_ONLY, upload_type: 1 }],
  ['with a video that is too long', { subject_id: SCORED, duration: 31 }],
  ['with a video that is too short', { subject_id: SCORED, duration: 1.9 }],
  ['with a video of unknown length', { subject_id: SCORED, duration: null }],
  ['of a campaign that the member has not joined', { subject_id: TEAMS }],
])('refuses to join a challenge %s', async (_case, values) => {
  expect((await main(DEMO, '/battle/video/add', { ...film, ...values })).code).toBe(0)
})

it('keeps a new challenge to its creator until its first video is approved', async () => {
  // The number of days arrives as text, and blank rules are allowed.
  const form = { name: '开合跳', expire_day: '3', sport_id: 9, rules: [''], rule: '\n' }
  // The same form fails with 2.5 days, so only whole days are accepted.
  expect((await main(DEMO, '/battle/subject/add', { ...form, expire_day: '2.5' })).code).toBe(0)
  const { id } = (await main(DEMO, '/battle/subject/add', form)).data
  // Gives the status of the new challenge as one member sees it, or undefined when it is missing
  // from their list.
  const seenBy = async (member: number) =>
    (await main(member, '/battle/subject/lists?keyword=开合跳&size=50')).data.list.find(
      (one: { id: number }) => one.id === id,
    )?.status
  // Before the first video the creator sees -3 and others see nothing.
  expect([await seenBy(DEMO), await seenBy(OTHER)]).toEqual([-3, undefined])

  expect((await main(DEMO, '/battle/video/add', { ...film, subject_id: id })).code).toBe(1)
  const own = await main(DEMO, `/battle/video/lists?subject_id=${id}&is_self=1`)
  expect(own.data.list).toHaveLength(1)
  // The video moves the challenge on to 0, waiting for review, but it is still hidden from others.
  expect([await seenBy(DEMO), await seenBy(OTHER)]).toEqual([0, undefined])
  await send(DEMO, '/sandbox/review', { accept: 1 })
  // Approval makes it public, with the same status 2 for both members.
  expect([await seenBy(DEMO), await seenBy(OTHER)]).toEqual([2, 2])
})

it('gives the campaign page the score and the likes of the videos', async () => {
  const { battle } = (await main(DEMO, '/campaign/campaign/detail?id=1')).data
  const { list } = (await main(DEMO, '/battle/video/lists?subject_id=1&is_self=1')).data
  // The likes on the campaign page are the sum over the member's own videos, not over those of
  // everybody.
  const sum = list.reduce((likes: number, one: { like_count: number }) => likes + one.like_count, 0)
  expect(battle).toMatchObject({ id: 1, type: 1, like_count: sum })
  // The score has to be that of one of these videos.
  expect(list.map(({ score }: { score: number }) => score)).toContain(battle.score)
})

it('keeps a prize record to its member', async () => {
  const proof = {
    username: '林晓翎',
    mobile: '13800000001',
    address: '海滨路 1 号',
    province: '浙江省',
    city: '澄屿市',
    province_code: '330000',
    city_code: '330900',
    card_images: ['/files/front.png', '/files/back.png'],
  }
  // Two blank images are as good as none, although the list has the right length.
  expect((await main(DEMO, '/battle/prove/edit', { ...proof, card_images: ['', ''] })).code).toBe(0)
  await main(DEMO, '/battle/prove/edit', proof)
  const { id } = (await main(DEMO, '/battle/prove/detail')).data
  // The other member sends both the record's id and its owner's member_id, trying to write over
  // it.
  await main(OTHER, '/battle/prove/edit', { ...proof, id, member_id: DEMO, username: '别人' })
  // The name must still be the one its owner gave.
  expect((await main(DEMO, `/battle/prove/detail?id=${id}`)).data.username).toBe('林晓翎')
  // Without a signed-in member the call is answered with code 10001.
  expect((await main(0, `/battle/prove/detail?id=${id}`)).code).toBe(10001)
})

it('lets members appeal against the scores of their own videos alone, and see no other appeals', async () => {
  // Lists the videos of the scored challenge: with 1 the member's own, with 0 not limited to them.
  // The size of 100 keeps the ones needed on the first page.
  const videos = async (own: number) =>
    (await main(DEMO, `/battle/video/lists?subject_id=${SCORED}&size=100&is_self=${own}`)).data.list
  const own: { id: number; check_status: number }[] = await videos(1)
  const ids = own.map(({ id }) => id)
  // Picks a foreign video that has been scored, so the refusal can only be about its owner.
  const foreign = (await videos(0)).find(
    ({ id, check_status }: (typeof own)[0]) => check_status === 1 && !ids.includes(id),
  )
  // Answers the message of an appeal. A missing video makes this throw, so the test fails instead
  // of passing without a case.
  const appeal = async (video?: { id: number }) =>
    (await main(DEMO, '/battle/appeal/add', { video_id: video!.id, content: '漏计两次' })).msg
  const scored = own.find(({ check_status }) => check_status === 1)
  const pending = own.find(({ check_status }) => check_status === 0)
  expect(await appeal(foreign)).toBe('只能对自己的视频申诉')
  // An own video still waiting for its score is refused for a different reason than a foreign one.
  expect(await appeal(pending)).toBe('该视频尚未评分，无法申诉')
  await appeal(scored)
  const contents = async (member: number) =>
    (await main(member, '/battle/appeal/lists')).data.list.map(
      (one: { content: string }) => one.content,
    )
  expect(await contents(DEMO)).toContain('漏计两次')
  // An empty list shows that the appeal just made does not reach the other member.
  expect(await contents(OTHER)).toEqual([])
})
