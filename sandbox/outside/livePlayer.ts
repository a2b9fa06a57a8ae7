import { send } from '../messages.ts'
import type { Service } from './service.ts'

/** The web page that plays live broadcasts; here each shows the same film. */
export const livePlayer: Service = (_call, response) => {
  const head =
    '<meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>直播</title>'
  const film = '/files/seed/video/stadium-1.mp4'
  const style = 'width:100%;height:100vh;object-fit:contain'
  send(
    response,
    `<!doctype html><html lang="zh-CN">${head}<body style="margin:0;background:#000"><video src="${film}" style="${style}" controls loop muted autoplay playsinline></video>`,
    'text/html; charset=utf-8',
  )
}
