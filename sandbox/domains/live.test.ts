// @vitest-environment node
import { expect, it } from 'vitest'
import { WebSocket } from 'ws'
import { testSandbox } from '../testSandbox.ts'

/**
 * The helpers below take the asking member first, so a test can play anchor, guest and stranger in
 * turn.
 */
const { main, send } = testSandbox()

const ask = (member: number, path: string, body?: object) =>
  send(member, `/new/api/v1/live/${path}`, body)
const room = async (member: number, id: number) => (await ask(member, `detail?id=${id}`)).data
/**
 * A session_id of 0 opens the anchor's own stream; any other asks to join that session as a guest.
 */
const start = (member: number, id: number, session_id = 0) =>
  ask(member, 'open', { id, session_id, orientate: 2 })
const setStatus = (member: number, id: number, status: number) =>
  ask(member, 'changeStatus', { id, status })

// Member 1 is the anchor of room 2, member 2 the guest and member 3 a stranger. A refusal shows as
// code 0 with a message, a success as code 1.
it('lets the anchor alone start, edit and end, and a guest film in a running session only', async () => {
  expect(await start(2, 2)).toMatchObject({ code: 0, msg: '您不是该直播间的主播' })
  expect((await ask(2, 'update', { id: 2, title: '我的' })).code).toBe(0)
  const { data: own } = await start(1, 2)
  // The anchor has opened a stream but not started pushing, so the guest is still turned away.
  expect((await start(2, 2, own.session_id)).msg).toBe('主播暂未开播')
  await setStatus(1, own.id, 1)
  const { data: guest } = await start(2, 2, own.session_id)
  await setStatus(2, guest.id, 1)
  // Opening again returns the same stream, so a phone that reconnects does not leave a second
  // picture in the room.
  expect((await start(2, 2, own.session_id)).data.id).toBe(guest.id)
  expect((await start(1, 2)).data.id).toBe(own.id)

  const { live } = await room(2, 2)
  expect(live.map(({ id }: { id: number }) => id)).toEqual([own.id, guest.id])
  // Member 2 is asking, so only the guest stream shows a push address.
  expect(live.map(({ push_url }: { push_url?: string }) => Boolean(push_url))).toEqual([
    false,
    true,
  ])
  // Neither call comes from the stream's owner, and neither member is the anchor, who alone may
  // end a stream of someone else.
  expect((await setStatus(2, own.id, 3)).code).toBe(0)
  expect((await setStatus(3, guest.id, 2)).code).toBe(0)
  // Ending the anchor's stream ends the guest's with it.
  await setStatus(1, own.id, 3)
  expect(await room(0, 2)).toMatchObject({ status: 3, live: [{ status: 3 }, { status: 3 }] })
})

/** A phone on the relay, with what it has heard. */
async function connect(address: string) {
  const socket = new WebSocket(address)
  const heard: object[] = []
  // The listener is attached before waiting for the connection, so a message sent right after
  // opening is not lost.
  socket.on('message', (text) => heard.push(JSON.parse(String(text))))
  await new Promise((resolve) => socket.once('open', resolve))
  return { socket, heard, say: (message: object) => socket.send(JSON.stringify(message)) }
}

// The relay passes on descriptions and candidates between camera and viewer, and records the film
// that the camera sends beside them.
it('brings a camera and its viewers together until the room is banned, and keeps the film', async () => {
  const { data: stream } = await start(1, 2)
  await setStatus(1, stream.id, 1)
  const [{ play_url }] = (await room(0, 2)).live
  // The play address already has a query, so the viewer's name can be appended with an ampersand.
  // The viewer connects first, and the camera is told about it on arrival.
  const viewer = await connect(`${play_url}&viewer=a`)
  const camera = await connect(stream.push_url)
  await expect.poll(() => camera.heard).toEqual([{ viewer: 'a' }])
  camera.say({ viewer: 'a', description: 'offer' })
  await expect.poll(() => viewer.heard).toEqual([{ description: 'offer' }])
  // The viewer claims to be b, yet the camera hears a: the relay puts in the name from the
  // connection.
  viewer.say({ description: 'answer', viewer: 'b' })
  await expect.poll(() => camera.heard.at(-1)).toEqual({ description: 'answer', viewer: 'a' })

  camera.say({ film: 'video/webm' })
  camera.socket.send(Buffer.from('film'))
  // Messages of one socket keep their order, so once the candidate has come through, the film
  // before it has reached the relay too.
  camera.say({ viewer: 'a', candidate: 'near' })
  await expect.poll(() => viewer.heard.at(-1)).toEqual({ candidate: 'near' })
  await expect.poll(() => send(1, '/sandbox/ban', {})).toMatchObject({ code: 1 })
  await expect.poll(() => viewer.heard.at(-1)).toEqual({ gone: true })
  camera.say({ viewer: 'a', description: 'more' })
  camera.socket.close()
  const replays = () => ask(0, `sessionPage?id=2`).then(({ data }) => data.items)
  await expect
    .poll(replays)
    .toMatchObject([{ session_id: stream.session_id, live_uri: [{ duration: 1 }] }])
  // Offer, candidate and gone make three; the description sent after the ban did not get through.
  expect(viewer.heard).toHaveLength(3)
  expect((await start(1, 2)).msg).toBe('直播间已被封禁无法开播，请联系客服')
  viewer.socket.close()
})

it('shows a film in a running room until its anchor’s phone first sends a picture', async () => {
  const playAddress = async () => (await room(0, 4)).live[0].play_url
  expect(await playAddress()).toContain('/files/seed/')
  const camera = await connect((await start(2, 4)).data.push_url)
  expect(await playAddress()).toMatch(/^ws:/)
  camera.socket.close()
  // Waiting for the close makes sure the next check runs after the camera has left, and the seeded
  // film must not come back then.
  await new Promise((resolve) => camera.socket.once('close', resolve))
  expect(await playAddress()).toMatch(/^ws:/)
})

it('gives members a room of their own once their application is approved', async () => {
  const record = () => main(1, '/live/live/authDetail?type=6').then(({ data }) => data)
  const { real_name: username, auth_card: id_card } = (await main(1, '/user/profile/getRealName'))
    .data
  // The body names uid 2, but the approved room belongs to member 1, who sent the call: the owner
  // is taken from the caller.
  const apply = (values = {}) =>
    main(1, '/live/live/auth', { type: 6, uid: 2, username, id_card, ...values })
  expect(await record()).toBeNull()
  // Another name than the member's verified one is refused; the next attempt succeeds, and a
  // repeat is refused while that one is pending.
  expect((await apply({ username: '王海生' })).code).toBe(0)
  expect((await apply()).code).toBe(1)
  expect((await apply()).code).toBe(0)
  expect(await record()).toMatchObject({ status: 0 })
  await send(1, '/sandbox/review', { accept: 0, reason: '请补充材料' })
  expect(await record()).toMatchObject({ status: -1, reason: '请补充材料' })
  await apply()
  await send(1, '/sandbox/review', { accept: 1 })
  const { id } = (await record()).room
  expect(await room(1, id)).toMatchObject({ status: 0, anchor: { type: 6, uid: 1 } })
})
