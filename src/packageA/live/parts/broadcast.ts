import { reactive } from 'vue'
import { isUnanswered, recordOf } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import { firstLoad } from '@/pageKit/firstLoad'
import { submitGuard } from '@/pageKit/submitGuard'
import { pause } from '@/runtime/pause'
import { showToast } from '@/runtime/prompts'
import { keepScreenOn } from '@/runtime/wakefulness'
import { isSessionOver, openingOf, refusalOf } from './pushing'
import { type LiveRoomRecord, type LiveStreamRecord, RoomStatus, StreamStatus } from './room'
import { streamReports } from './streamReports'

const SECOND = 1000
const COUNTDOWN = 3
const REFRESH = 3000

/** 1 landscape, 2 portrait. */
type Orientate = 1 | 2

/** What a broadcast needs of its page. */
interface Studio {
  roomId: number
  /** The broadcast that a guest joins; 0 for the anchor. */
  sessionId: number
  orientate: Orientate
  camera: {
    startPreview(): void
    stopPreview(): void
    /** Rejects when the service does not take the picture. */
    start(): Promise<void>
    stop(): Promise<void>
  }
  /** The page is in front. */
  isSeen(): boolean
}

/** "stopped" from elsewhere, until the member has read why; "ended" when the camera has been closed. */
type BroadcastState = 'setup' | 'pushing' | 'paused' | 'stopped' | 'ended'

/** The member's camera in a live room, from the setup to the end. */
export function broadcast({ roomId, sessionId, orientate, camera, isSeen }: Studio) {
  const tellStatus = streamReports()
  let streamId = 0
  let refreshing: ReturnType<typeof setTimeout>

  const live = reactive({
    state: 'setup' as BroadcastState,
    isLeft: false,
    loaded: firstLoad(readRoom),
    /** The page's own copy, which the member edits. */
    room: undefined as LiveRoomRecord | undefined,
    isGuest: sessionId > 0,
    /** The anchor goes on with a session that is still open. */
    isContinue: false,
    pushUrl: '',
    /** The session that invitations lead to; 0 until there is one. */
    outSessionId: 0,
    viewNum: 0,
    /** The size of the picture on the screen. */
    size: { width: 0, height: 0 },
    /** The seconds until it begins. */
    countTime: 0,
    stoppedFor: { isBan: false, reason: '' as string | undefined },
    starting: submitGuard(),

    /** The service has the picture, or waits for it: the back key must not end that. */
    get isRunning(): boolean {
      return live.state === 'pushing' || live.state === 'paused'
    },
    get canInvite(): boolean {
      return !live.isGuest && live.outSessionId > 0
    },

    /** Reads the room, and resolves whether the camera can be opened; `written` is what the member has changed. */
    async open(written?: Partial<LiveRoomRecord>): Promise<boolean> {
      await live.loaded.reload()
      const { content } = live.loaded
      if (!content || live.isLeft) return false
      live.room = { ...content, ...(written?.id === content.id && written) }
      const { leftovers, streamId: openStream, ...opening } = openingOf(content, sessionId)
      Object.assign(live, opening)
      streamId = openStream
      for (const { id } of leftovers) endStream({ id }).catch(console.log)
      return true
    },
    start(): void {
      void live.starting.run(tryToStart, (reason) => live.isLeft || showFailure(reason))
    },
    toggle(): void {
      if (live.state === 'pushing') live.pause()
      else live.resume()
    },
    pause(): void {
      camera.stopPreview()
      live.state = 'paused'
      report(StreamStatus.paused)
    },
    resume(): void {
      if (live.state !== 'paused') return
      camera.startPreview()
      live.state = 'pushing'
      void showToast('直播已继续')
      report(StreamStatus.pushing)
    },
    /** The anchor leaves nothing open behind them. */
    async closeRoom(): Promise<void> {
      const streams = live.room?.live ?? []
      const closing = streams.map(({ id, width = 0, height = 0, orientate = 2 }) =>
        endStream({ id, width, height, orientate }),
      )
      await Promise.all(closing).catch(console.log)
    },
    /** The page closes, or gives way to one on its other side, which goes on with the same camera. */
    leave(goesOn = false): void {
      if (live.isLeft) return
      live.isLeft = true
      clearTimeout(refreshing)
      keepScreenOn(false)
      if (!goesOn) void end()
    },
  })

  async function readRoom(): Promise<LiveRoomRecord | undefined> {
    return recordOf(await request.read(config.roomDetail, { id: roomId }))
  }

  const mayBegin = () => !live.isLeft && live.state !== 'stopped'

  /** Rejects when a request gets no answer: the member may simply try again. */
  async function tryToStart(): Promise<void> {
    const room = live.room!
    if (!live.isGuest) saveRoom(room)
    const news = await readRoom().catch(passRefusal)
    if (news) takeNews(news)
    const refusal = refusalOf(room, live.isGuest)
    if (refusal) return void showToast(refusal)
    await refresh().catch(passRefusal)
    let refused: unknown
    await getPushUrl().catch((reason) => {
      refused = reason
      passRefusal(reason)
    })
    if (!mayBegin()) return
    if (!live.pushUrl) return showFailure(refused)
    camera.stopPreview()
    await countDown()
    if (mayBegin()) await push()
  }

  function saveRoom({ title = '', content = '', thumbnail = '' }: LiveRoomRecord): void {
    const id = roomId
    request.send(config.editRoomInfo, { id, title, content, thumbnail }).catch(console.log)
  }

  async function getPushUrl(): Promise<void> {
    const asked = { id: roomId, session_id: sessionId, orientate }
    const stream = await request.send<LiveStreamRecord>(config.getPushUrl, asked)
    streamId = Number(stream.id)
    live.pushUrl = stream.push_url ?? ''
    live.outSessionId = Number(stream.session_id)
  }

  async function countDown(): Promise<void> {
    for (live.countTime = COUNTDOWN; live.countTime > 0; live.countTime--) {
      await pause(SECOND)
    }
  }

  async function push(): Promise<void> {
    try {
      await camera.start()
    } catch (error) {
      console.log('直播未开始', error)
      if (!live.isLeft) void showToast('直播没有开始，请重试')
      return
    }
    if (!mayBegin()) return
    keepScreenOn(true)
    if (!isSeen()) return live.pause()
    live.state = 'pushing'
    report(StreamStatus.pushing)
  }

  function report(status: number): void {
    if (!streamId) return
    const name = live.room?.name ?? ''
    tellStatus({ id: streamId, status, ...live.size, orientate, name })
  }

  /** Rejects when no answer comes. */
  function endStream(stream: Partial<LiveStreamRecord>): Promise<unknown> {
    const ended = { ...stream, status: StreamStatus.ended }
    return request.send(config.changeStatus, ended).catch(passRefusal)
  }

  async function end(): Promise<void> {
    if (live.isRunning) live.state = 'ended'
    await camera.stop()
    report(StreamStatus.ended)
  }

  /** Goes on for as long as the page is open. */
  async function refresh(): Promise<void> {
    try {
      const news = await readRoom()
      if (!news || live.isLeft) return
      takeNews(news)
      if (Number(news.status) === RoomStatus.banned) stop(true, news.ban_reason)
      else if (live.isGuest && live.isRunning && isSessionOver(news, sessionId)) {
        stop(false, '主播已结束直播，你的镜头已关闭')
        void end()
      }
    } finally {
      clearTimeout(refreshing)
      if (!live.isLeft) refreshing = setTimeout(() => void refresh().catch(console.log), REFRESH)
    }
  }

  function takeNews({ status, live: streams }: LiveRoomRecord): void {
    live.room!.status = status
    live.viewNum = streams?.[0]?.view_num ?? 0
  }

  function stop(isBan: boolean, reason?: string): void {
    camera.stopPreview()
    live.state = 'stopped'
    live.stoppedFor = { isBan, reason }
  }

  return live
}

export type Broadcast = ReturnType<typeof broadcast>

/** Only what got no answer at all ends an attempt to start. */
function passRefusal(reason: unknown): undefined {
  if (isUnanswered(reason)) throw reason
}
