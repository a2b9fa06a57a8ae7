import { beforeEach, expect, test, vi } from 'vitest'
import { playingSound, playSound, stopSound } from './player'

/** A loudspeaker that plays until the test ends the sound. */
class Speaker {
  static made: Speaker
  src = ''
  refuses = false
  onended = () => {}
  onerror = () => {}
  pause = vi.fn()
  constructor() {
    Speaker.made = this
  }
  async play() {
    if (this.refuses) throw new Error('refused')
  }
}

beforeEach(() => {
  vi.stubGlobal('Audio', Speaker)
  stopSound()
})

test('one sound plays at a time, and each one is told its end', async () => {
  const ended: string[] = []
  const play = (name: string) => playSound(name).then(() => ended.push(name))
  const first = play('first')
  const second = play('second')
  await first
  expect([ended, playingSound.value, Speaker.made.src]).toEqual([['first'], 'second', 'second'])
  Speaker.made.onended()
  await second
  expect([ended, playingSound.value]).toEqual([['first', 'second'], undefined])
})

test('a sound that cannot be played says so; the next one still plays', async () => {
  const broken = playSound('broken')
  Speaker.made.onerror()
  await expect(broken).rejects.toThrow('无法播放')
  Speaker.made.refuses = true
  await expect(playSound('refused')).rejects.toThrow('refused')
  expect(playingSound.value).toBeUndefined()
  Speaker.made.refuses = false
  const next = playSound('next')
  expect(playingSound.value).toBe('next')
  stopSound()
  await next
})
