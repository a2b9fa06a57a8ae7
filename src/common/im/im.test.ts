// @vitest-environment happy-dom
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { config } from '@/common/config'
import { renewLogin } from '@/common/login'
import { prompts } from '@/runtime/prompts'
import { storage } from '@/runtime/storage'
import { tabBadges } from '@/runtime/tabBadges'
import { im, MESSAGE_TAB, SocketStatus } from '.'
import { sendAndWait } from './echoes'
import { loadNewest, missesNewest } from './history'
import {
  answers,
  askedOf,
  connection,
  connectionCount,
  message,
  receive,
  receiveText,
  sentFrames,
  shownTexts,
  startChat,
} from './testChat'

// The rest of the module stays real and only sendRequest is replaced, so the answers set in a test
// take the place of the service.
vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
}))

/**
 * Runs the timers that fall due and lets promise callbacks run in between; wait(0) is for answers
 * that are already there.
 */
const wait = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds)
const { state } = im
/**
 * Stands for a request that hangs: its promise stays pending for good.
 */
const never = () => new Promise(() => {})

// The clock is faked before startChat runs, so that timers begun there obey wait as well.
vi.useFakeTimers()
beforeEach(startChat)

describe('the connection', () => {
  it('logs in when it opens and cuts a service that has fallen silent', async () => {
    expect(sentFrames()[0]).toMatchObject({ type: 'login', token: 'secret', from_id: 1 })
    await wait(10_000)
    receive({ type: 'heartbeat' })
    // The heartbeat came at 10 s. At 25 s the silence has lasted 15 s and is still allowed; at 30
    // s it has lasted 20 s and the connection must be cut.
    await wait(15_000)
    expect(state.socketStatus).toBe(SocketStatus.open)
    const count = connectionCount()
    await wait(5000)
    expect(state.socketStatus).toBe(SocketStatus.closed)
    // A new connection has to follow by itself within 3 s of the cut.
    await wait(3000)
    expect(connectionCount()).toBe(count + 1)
  })

  it('rests in the background, but not while a picker covers the app', async () => {
    const count = connectionCount()
    im.commit('updateChoosing', true)
    im.commit('updateFront', false)
    im.commit('updateFront', true)
    expect([state.socketStatus, connectionCount()]).toEqual([SocketStatus.open, count])

    // The choice covers one trip to the background. Nobody has reset it here, yet the second trip
    // closes the connection, and no new one is opened during the 10 s.
    im.commit('updateFront', false)
    await wait(10_000)
    expect([state.socketStatus, connectionCount()]).toEqual([SocketStatus.closed, count])
  })

  const refuseLogin = () => receive({ type: 'login' }, 10001, '请先登录')
  const renew = () => renewLogin('renewed')
  // login() notes the token it tried. After a refusal the old token equals the tried one, so
  // nothing goes out until the renewal; the other way round the renewal waits for the refusal.
  it.each([
    ['after', [refuseLogin, renew]],
    ['before', [renew, refuseLogin]],
  ])('logs in once more when the token is renewed %s the refusal', (_order, steps) => {
    // The additional renewal at the end must send nothing, since the second login has set the
    // refusal back to false.
    for (const step of [...steps, renew]) step()
    expect(sentFrames().map(({ type, token }) => [type, token])).toEqual([
      ['login', 'secret'],
      ['login', 'renewed'],
    ])
  })
})

describe('a sent message', () => {
  const send = (content = '你好') => {
    // Starts as undefined, so that a message still waiting can be told from one that failed, which
    // gives false.
    const outcome = { arrived: undefined as boolean | undefined }
    const sending = im.commit('sendTextMsg', { fid: '7', content, group: true })
    void sending.then((arrived) => (outcome.arrived = arrived))
    return outcome
  }
  // The own fields come after the spread and replace those that message() has set; the group is
  // the one that send() writes to.
  const echo = (id: number, content: string) =>
    receive({ ...message(id, { content }), type: 'mygroupsay', from_id: 1, group_id: 7 })

  it('has the form that the service expects', () => {
    send()
    // These fields have to appear twice, in the frame itself and in its nested message. The outer
    // type names the kind of chat, the inner one is the number of the message type.
    const fields = { message_type: 0, friend_id: '7', content: '你好' }
    expect(sentFrames().at(-1)).toMatchObject({
      ...fields,
      type: 'group',
      group_id: '7',
      to_id: '7',
      status: 0,
      message: { ...fields, type: 0 },
    })
  })

  it('counts as sent when the service has sent it back', async () => {
    // map also passes the index, which send ignores.
    const [first, second, third] = ['一', '二', '三'].map(send)
    // The echo is matched by its text: the second message is settled while the first, though
    // older, goes on waiting.
    echo(1, '二')
    await wait(0)
    expect([first.arrived, second.arrived, third.arrived]).toEqual([undefined, true, undefined])
    // A refusal names no message, so it falls to the oldest one still waiting. That is the first;
    // the third stays undecided.
    receive({ type: 'refused' }, 0, '对方拒收了您的消息')
    await wait(0)
    expect([first.arrived, third.arrived]).toEqual([false, undefined])
    expect(prompts.toast?.text).toBe('对方拒收了您的消息')
  })

  it('is no other kind of text: a live room’s news do not stand for a lost comment', async () => {
    let arrived: boolean | undefined
    const comment = { message_type: 0, friend_id: 7, content: '好球', type: 'group' as const }
    void sendAndWait({ ...comment, extra: ['comment'] }).then((outcome) => (arrived = outcome))
    const sendBack = (id: number, content: string, kind: string) =>
      receive({ ...message(id, { content, extra: [kind] }), type: 'mygroupsay', group_id: 7 })
    sendBack(1, '来了', 'income')
    await wait(0)
    expect(arrived).toBeUndefined()
    // The text may come back changed, here as asterisks, and still settles the comment, because
    // the kind in extra is the same.
    sendBack(2, '**', 'comment')
    await wait(0)
    expect(arrived).toBe(true)
  })

  describe('that does not come back', () => {
    // The sender is given as text here and as a number in echo(); both must be recognised as the
    // member.
    const own = (id: number, content = '好') => message(id, { content, from_id: '1', group_id: 7 })
    // Pages after the first are empty, which ends the search in findSent and lets it judge what it
    // has.
    const hold = (...messages: object[]) =>
      answers.set(config.chatGroupHistory, ({ page }) => ({ data: page === 1 ? messages : [] }))
    const draft = () => state.currentConversation.draft
    const open = async () => {
      im.commit('changeConversation', { id: 7, user_id: 7, isGroup: true })
      await wait(0)
    }
    // Message 1 carries the same text as those sent later and is known before them, so it must not
    // count as their arrival. The returned promise makes each test wait for the first page.
    beforeEach(() => {
      hold(own(1))
      return open()
    })

    // Message 1 was there before, so message 2 is the one arrival for two equal texts. It goes to
    // the first; the second fails and its text returns to the draft.
    it('has arrived when it is among the newest messages, and not when an older one says the same', async () => {
      const [first, second] = ['好', '好'].map(send)
      hold(own(1), own(2))
      await wait(10_000)
      expect([first.arrived, second.arrived]).toEqual([true, false])
      expect(draft()).toBe('好')
      expect(prompts.toast?.text).toBe('消息未送达，请检查网络后重试')
    })

    it('is found behind all that was written since', async () => {
      const sent = send('好')
      const since = Array.from({ length: 25 }, (_, index) => message(index + 3))
      // There are 27 messages, the sent one being number 2. Page 1 holds 18 to 27, page 2 holds 8
      // to 17, and page 3 holds 1 to 7, so the search has to go back three pages.
      const all = [own(1), own(2), ...since]
      answers.set(config.chatGroupHistory, ({ page }) => {
        const end = all.length - (Number(page) - 1) * 10
        return { data: all.slice(Math.max(0, end - 10), end) }
      })
      await wait(10_000)
      expect(sent.arrived).toBe(true)
    })

    it('is not given up while nobody can tell', async () => {
      const sent = send('好')
      // With neither an answer from the history nor a connection, even 60 s must not turn the
      // message into a failed one or fill the draft.
      answers.delete(config.chatGroupHistory)
      connection().close()
      await wait(60_000)
      expect([sent.arrived, draft()]).toEqual([undefined, undefined])
      hold(own(1), own(2))
      connection().onopen!()
      // The answer to the login has the newest page loaded again, and message 2 on it settles what
      // was still waiting.
      receive({ type: 'login' })
      await wait(0)
      expect(sent.arrived).toBe(true)
    })

    it('leaves the chat’s field again when it turns up later, unless it was changed', async () => {
      ;['明天', '八点'].map(send)
      await wait(10_000)
      expect(draft()).toBe('明天八点')
      // A late echo takes its own part out of the joined draft and leaves the other text. After an
      // edit the draft belongs to the member, so the next echo must not touch it.
      echo(2, '明天')
      expect(draft()).toBe('八点')
      state.currentConversation.draft = '八点半'
      echo(3, '八点')
      expect(draft()).toBe('八点半')
    })

    it('is asked for first after a new start', async () => {
      ;['一', '二'].map(send)
      // Both values are put back before init, so that the same member goes on and the texts kept
      // for that member still apply.
      const stored = ['user_info', 'token'].map((key) => [key, storage.get(key)] as const)
      for (const [key] of stored) storage.remove(key)
      im.commit('suspend')
      for (const [key, value] of stored) storage.set(key, value)
      im.commit('init')
      await wait(0)
      // Message 2 accounts for the first text. The second is nowhere in the history, so it comes
      // back as the draft.
      hold(own(1), own(2, '一'))
      await open()
      expect(draft()).toBe('二')
    })

    /** The phone ends the app, which has no time to store anything more. */
    const startAgain = async () => {
      // The copy is taken before logout and written back after it, so init finds the storage just
      // as it was when the app ended.
      const stored = ['conversationList', 'groupList', 'sentTexts', 'user_info', 'token'].map(
        (key) => [key, storage.get(key)] as const,
      )
      await im.commit('logout')
      for (const [key, value] of stored) storage.set(key, value)
      im.commit('init')
      connection().onopen!()
    }

    // The stored chat still has the old draft while the same text is also kept as sent. Joining
    // both would give the text twice.
    it('is not there twice when the app ends before its draft was stored anew', async () => {
      state.currentConversation.draft = '好'
      im.commit('_saveConversationList')
      state.currentConversation.draft = ''
      send('好')
      await startAgain()
      await open()
      expect(draft()).toBe('好')
    })

    it('is not taken for the one before the new start, though the messages are late', async () => {
      // This first message is settled by its echo, so message 2 is already spoken for when the
      // same text is sent again.
      send('好')
      echo(2, '好')
      await startAgain()
      // Without an answer on opening, the chat does not know message 2 when the next text goes
      // out. It must still not pass for the new one once the history shows it.
      answers.delete(config.chatGroupHistory)
      await open()
      const sent = send('好')
      hold(own(1), own(2))
      await wait(10_000)
      expect([sent.arrived, draft()]).toEqual([false, '好'])
    })
  })

  it('cannot go out without a connection', async () => {
    connection().close()
    const sent = send()
    // No waiting time is involved: the failure is there as soon as the promise callbacks have run.
    await wait(0)
    expect(sent.arrived).toBe(false)
    expect(prompts.toast?.text).toBe('聊天未连接，消息未发送')
  })
})

describe('a received frame', () => {
  // The other side is from_id for "say", to_id for "mysay" and group_id for both group kinds. Ids
  // that come as text are filed as numbers.
  it.each([
    ['say', { from_id: 2, to_id: 1 }, 2, false],
    ['mysay', { from_id: 1, to_id: '2' }, 2, false],
    ['group', { from_id: 2, group_id: '5' }, 5, true],
    ['mygroupsay', { from_id: 1, group_id: 5 }, 5, true],
  ])('"%s" is filed under the other side', (type, ids, id, isGroup) => {
    const names = { from_member: { user_nickname: '发' }, to_member: { user_nickname: '收' } }
    const frame = { ...message(10), ...names, ...ids, type, group: { name: '跑团' } }
    receive(frame)
    expect(state.conversationList).toMatchObject([
      { id, isGroup, lastMsgLabel: '第10条', lastMsgTime: 10, msgList: [] },
    ])
    const { user, group } = state.conversationList[0]
    // The two group kinds have no entry here and fall back to the name of the group.
    const name = { say: '发', mysay: '收' }[type] ?? '跑团'
    expect((group ?? user).user_nickname).toBe(name)

    // The same message comes three times, its number twice as a number and once as text, and must
    // be added once. In storage the list of messages stays empty.
    for (const message_id of [11, '11', 11]) receive({ ...frame, message_id })
    expect(state.conversationList[0].msgList).toHaveLength(1)
    expect(storage.get('conversationList')[0].msgList).toEqual([])
  })

  it('of a group stays out of the chat with the member of the same number', () => {
    // The chat with member 5 is open while a message for group 5 comes in; isGroup has to be
    // compared along with the id.
    im.commit('changeConversation', { id: 5, user_id: 5 })
    receive({ ...message(10), type: 'group', from_id: 2, group_id: 5 })
    expect(shownTexts()).toEqual([])
    expect(state.conversationList.map(({ id, isGroup }) => [id, isGroup])).toEqual([
      [5, false],
      [5, true],
    ])
  })

  it('that is none is dropped', () => {
    // None of these may throw or create a chat. The ping shows that the connection still works
    // afterwards.
    for (const text of ['', 'null', '{"code":1}', '[]', '{"code":1,"data":7}']) receiveText(text)
    receive({ type: 'ping' })
    expect(sentFrames().map(({ type }) => type)).toEqual(['login', 'pong'])
    expect(state.conversationList).toEqual([])
  })
})

describe('the history', () => {
  const open = () => im.commit('changeConversation', { id: '2', user_id: '2' })
  const pagesAsked = () => askedOf(config.chatHistory).map(({ page }) => page)
  /** The service's pages while it holds the messages 1 to `last`. */
  const holdMessages = (last: number) =>
    answers.set(config.chatHistory, ({ page }) => {
      // With 25 messages, page 1 holds 16 to 25, page 3 holds 1 to 5, and page 4 would end at -5
      // and is empty.
      const end = last - (Number(page) - 1) * 10
      const length = Math.max(0, Math.min(10, end))
      return { data: Array.from({ length }, (_, index) => message(end - length + index + 1)) }
    })
  const range = (from: number, to: number) =>
    Array.from({ length: to - from + 1 }, (_, index) => `第${from + index}条`)

  beforeEach(async () => {
    answers.set(config.chatFriendInfo, () => ({ member_name: '阿海', im: { nickname: '船长' } }))
    holdMessages(25)
    open()
    // The second opening comes while the first page is still on its way; isLoadingNewest keeps it
    // from being asked for again.
    open()
    await wait(0)
  })

  it('opens with the newest page, asked for once', () => {
    expect(shownTexts()).toEqual(range(16, 25))
    expect(state.currentConversation.user).toMatchObject({ id: 2, nickname: '船长' })
    expect(pagesAsked()).toEqual([1])
  })

  it('shows no message twice when new ones have moved the pages', async () => {
    // Twelve new messages shift the pages: page 2 now holds 18 to 27, all known, so loadHistory
    // goes on to page 3 with 8 to 17 and adds 8 to 15.
    for (let id = 26; id <= 37; id++) receive({ ...message(`${id}`), type: 'say', from_id: 2 })
    holdMessages(37)
    await im.commit('loadHistory')
    expect(shownTexts()).toEqual(range(8, 37))
    await im.commit('loadHistory')
    // Page 4 has brought 1 to 7; page 5 is empty and must change nothing.
    await im.commit('loadHistory')
    expect(shownTexts()).toEqual(range(1, 37))
  })

  it('ends where a service repeats its last page, and skips rows that hold nothing', async () => {
    answers.set(config.chatHistory, () => ({ data: [null, message(15), message(16)] }))
    await im.commit('loadHistory')
    expect(shownTexts()).toEqual(range(15, 25))
    // Page 2 brought message 15. Page 3 holds nothing new, and page 4 has the same keys as page 3,
    // which ends the loop.
    await im.commit('loadHistory')
    expect(pagesAsked()).toEqual([1, 2, 3, 4])
    expect(state.historyLoading).toBe(false)
  })

  it('is asked for again when a request hangs', async () => {
    im.commit('quitCurrentConversation')
    answers.set(config.chatHistory, never)
    open()
    await wait(5000)
    // The first request never answers. The second goes out after 8 s, between these two waits, and
    // finds the three messages.
    holdMessages(3)
    await wait(5000)
    expect(shownTexts()).toEqual(range(1, 3))
  })

  it('says that the first page did not come, until it is there', async () => {
    im.commit('quitCurrentConversation')
    answers.delete(config.chatHistory)
    open()
    await wait(0)
    expect(missesNewest(state.currentConversation)).toBe(true)
    holdMessages(3)
    await loadNewest(state.currentConversation)
    expect(missesNewest(state.currentConversation)).toBe(false)
    expect(shownTexts()).toEqual(range(1, 3))
  })

  it('brings what was missed while the connection was down', async () => {
    await im.commit('loadHistory')
    // Page 1 now holds 19 to 28 and overlaps the shown 6 to 25, so the older ones stay in front of
    // it.
    holdMessages(28)
    receive({ type: 'login' })
    await wait(0)
    expect(shownTexts()).toEqual(range(6, 28))
    // Page 1 holds 51 to 60 and touches nothing shown. Keeping the old messages would hide a gap
    // from 29 to 50, so the list starts anew.
    holdMessages(60)
    receive({ type: 'login' })
    await wait(0)
    expect(shownTexts()).toEqual(range(51, 60))
  })

  it('shows no message that was taken back, however its chat was closed', async () => {
    open()
    im.commit('changeConversation', { id: 3, user_id: 3 })
    // Chat 2 is closed but keeps its messages, and reopening it loads nothing, so the recall has
    // to reach the kept list.
    receive({ type: 'recall', message_id: '25' })
    open()
    expect(state.currentConversation.msgList.at(-1)!.message_type).toBe(-1)

    im.commit('quitCurrentConversation')
    let answerLate = (_page: object) => {}
    // Hands out the resolver, so that the answer can come after the chat was closed. clearHistory
    // has dropped the request by then, and loadNewest discards the page.
    answers.set(config.chatHistory, () => new Promise((resolve) => (answerLate = resolve)))
    open()
    im.commit('quitCurrentConversation')
    answerLate({ data: [message(25)] })
    await wait(0)
    expect(state.conversationList.find(({ id }) => id === 2)).toMatchObject({
      msgList: [],
      msgPage: 0,
    })
  })

  it('belongs to the pinned chat also when that is the first page', async () => {
    state.conversationList.find(({ id }) => id === 2)!.top = true
    im.commit('quitCurrentConversation')
    im.commit('_saveConversationList')
    const stored = ['conversationList', 'user_info', 'token'].map(
      (key) => [key, storage.get(key)] as const,
    )
    im.commit('logout')
    for (const [key, value] of stored) storage.set(key, value)

    // Opening before init makes changeConversation take up the member itself. When init restores
    // the lists again, the open conversation must replace its stored copy, not stand beside it.
    open()
    im.commit('init')
    await wait(0)
    expect(state.conversationList).toHaveLength(1)
    expect(state.currentConversation).toMatchObject({ id: 2, top: true, msgPage: 1 })
  })
})

it.each([
  ['its member', 1, [2]],
  ['somebody else', 3, []],
  ['nobody, as older versions stored it,', undefined, [2]],
])('a stored chat that names %s is there for whom it belongs to', async (_case, keptFor, ids) => {
  im.commit('logout')
  // Stored after logout, so that logging out cannot remove it. Saving later must write the
  // member's number to entries that had none.
  storage.set('conversationList', [{ id: 2, user: { id: 2 }, msgList: [], keptFor }])
  im.commit('init')
  expect(state.conversationList.map(({ id }) => id)).toEqual(ids)
  im.commit('_saveConversationList')
  expect(storage.get('conversationList')).toMatchObject(ids.map((id) => ({ id, keptFor: 1 })))
})

describe('the unread counts', () => {
  const refresh = async () => {
    im.commit('updateUnread')
    await wait(500)
  }
  const counts = () => state.conversationList.map(({ id, unread }) => [id, unread])
  const friend = { friend_id: 2, member_name: '阿海', is_disturb: 1, count: 2 }

  beforeEach(async () => {
    // In these rows is_disturb 0 means muted: group 9 shows its 5 but adds nothing to the badge,
    // while the friend with 1 adds 2. Group 10, of type 3, gets no conversation.
    answers.set(config.chatGroupList, () => [
      { id: 9, name: '足协', is_disturb: 0, count: 5 },
      { id: 10, name: '直播间', type: 3, is_disturb: 1, count: 4 },
    ])
    answers.set(config.chatFriendList, () => [
      { ...friend, last_msg: message(1) },
      null,
      { friend_id: 3, member_name: '小鹿', is_disturb: 1, count: 0 },
    ])
    await refresh()
  })

  it('leave muted and hidden groups out of the badge', () => {
    expect(counts()).toEqual([
      [2, 2],
      [9, 5],
    ])
    expect(tabBadges[MESSAGE_TAB]).toBe('2')
  })

  it('stay when a list cannot be loaded, until it comes after all', async () => {
    answers.delete(config.chatFriendList)
    // The friend's 2 stays from the last reading and the group, no longer muted, adds 6, which
    // makes 8. Once the friends' list comes, it is 3 and 6.
    answers.set(config.chatGroupList, () => [{ id: 9, name: '足协', is_disturb: 1, count: 6 }])
    await refresh()
    expect(counts()).toEqual([
      [2, 2],
      [9, 6],
    ])
    expect(tabBadges[MESSAGE_TAB]).toBe('8')

    answers.set(config.chatFriendList, () => [{ ...friend, count: 3 }])
    await wait(10_000)
    expect(tabBadges[MESSAGE_TAB]).toBe('9')
  })

  it('come with the names that members have by now', async () => {
    const nickname = () => state.conversationList.find(({ id }) => id === 2)!.user.nickname
    answers.set(config.chatFriendList, () => [{ ...friend, nickname: '船长' }])
    await refresh()
    expect(nickname()).toBe('船长')
    // A nickname missing from the list has been removed, so the old one must not remain.
    answers.set(config.chatFriendList, () => [friend])
    await refresh()
    expect(nickname()).toBe('')
  })

  const readings = () => askedOf(config.chatFriendList).length
  // The time serves as message number, so messages sent at different moments count as different
  // ones.
  const say = () => receive({ ...message(Date.now()), type: 'say', from_id: 2 })

  it('are read now and then while messages keep coming, and once after the last', async () => {
    await wait(10_000)
    const before = readings()
    say()
    await wait(500)
    expect(readings()).toBe(before + 1)
    // Twenty messages in 4 s may cause one reading in all. A direct updateUnread is not held back
    // like that and is read within 500 ms.
    for (let count = 0; count < 20; count++) {
      say()
      await wait(200)
    }
    expect(readings()).toBe(before + 2)
    im.commit('updateUnread')
    await wait(500)
    expect(readings()).toBe(before + 3)
    say()
    await wait(10_000)
    expect(readings()).toBe(before + 4)
  })

  it('tell of a group that another phone of the member writes in, and are asked for that once', async () => {
    const type = 'mygroupsay'
    answers.set(config.chatGroupList, () => [{ id: 11, name: '夜跑群', count: 0 }])
    receive({ ...message(1), type, from_id: 1, group_id: 11, group: { name: '夜跑群' } })
    // A chat made from a frame lacks isGroup in its group until the group list has been read,
    // which the message has to bring about.
    expect(state.conversationList.find(({ id }) => id === 11)!.group!.isGroup).toBeUndefined()
    await wait(3000)
    expect(state.conversationList.find(({ id }) => id === 11)!.group!.isGroup).toBe(true)
    const before = readings()
    // The group is known by now, so another message of the member's own needs no reading.
    receive({ ...message(2), type, from_id: 1, group_id: 11 })
    await wait(10_000)
    expect(readings()).toBe(before)
  })

  it('tell of groups that the member has left on another phone, or come back to', async () => {
    const hasLeft = () => state.conversationList.find(({ id }) => id === 9)!.group!.left
    // A group missing from a list that did come counts as left, while its conversation stays.
    answers.set(config.chatGroupList, () => [])
    await refresh()
    expect(hasLeft()).toBe(true)
    answers.set(config.chatGroupList, () => [{ id: 9, name: '足协', count: 0 }])
    await refresh()
    expect(hasLeft()).toBe(false)
  })

  it('of a member who has left reach nobody', async () => {
    let answerLate = (_list: object[]) => {}
    answers.set(config.chatFriendList, () => new Promise((resolve) => (answerLate = resolve)))
    await refresh()
    // The request is still open at logout; its late answer must fill neither the lists nor the
    // badge.
    im.commit('logout')
    answerLate([friend])
    await wait(0)
    expect([state.conversationList, state.friendList]).toEqual([[], []])
    expect(tabBadges[MESSAGE_TAB]).toBeUndefined()
  })
})
