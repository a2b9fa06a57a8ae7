// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { SimpleApi } from './SimpleApi'

let answers: Response[]
const asked: string[] = []
const sound = () => new Response(new Blob(['la'], { type: 'audio/mp3' }))

beforeEach(() => {
  storage.clear()
  asked.length = 0
  storage.set('baidu_voice_token', 'token')
  storage.set('baidu_voice_token_refresh', Date.now() + 60_000)
  const files: Record<string, File> = {}
  vi.spyOn(URL, 'createObjectURL').mockImplementation((file) => {
    const path = `blob:${Object.keys(files).length}`
    files[path] = file as File
    return path
  })
  vi.stubGlobal('fetch', async (address: string) => {
    if (files[address]) return new Response(files[address])
    asked.push(address)
    return answers.shift() ?? sound()
  })
  return () => vi.unstubAllGlobals()
})

test('a text is fetched once; an error is not taken for speech, and ends the token', async () => {
  answers = [
    new Response('{"err_no":502}', { headers: { 'content-type': 'application/json' } }),
    Response.json({ access_token: 'next', expires_in: 60 }),
  ]
  await expect(SimpleApi.text2audio('3')).rejects.toThrow('没有语音')
  const { savedFilePath } = await SimpleApi.text2audio('3')
  expect(savedFilePath).toMatch(/^data:audio/)
  expect(await SimpleApi.text2audio('3')).toEqual({ savedFilePath })
  expect(asked).toHaveLength(3)
  expect(asked[2]).toContain('tok=next')
})

test('what was not spoken for long makes room, what comes again stays', async () => {
  answers = []
  for (let count = 0; count < 65; count++) {
    await SimpleApi.text2audio(`${count}公里`)
    await SimpleApi.text2audio('运动已继续')
  }
  const kept = storage.keys().filter((key) => key.endsWith('公里'))
  expect(kept).toHaveLength(59)
  expect(storage.has('baidu_voice_运动已继续')).toBe(true)
})
