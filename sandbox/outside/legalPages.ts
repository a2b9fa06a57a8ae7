/*
 * Serves agreement pages from a fixed table, each a title and a single paragraph set into the same
 * HTML frame.
 */
import { send, sendJson } from '../messages.ts'
import type { Service } from './service.ts'

const PAGES: Record<string, [title: string, text: string]> = {
  '/UserAgreement.html': [
    '用户协议',
    '欢迎使用澜翎运动。预订场地、报名活动和发布动态时，请遵守场馆规定，尊重其他会员。',
  ],
  '/PrivacyPolicy.html': [
    '隐私政策',
    '我们只为提供服务而使用您的手机号、位置和运动数据，您可以随时在设置中查看或注销账号。',
  ],
  '/ApplicationPermission.html': [
    '应用权限说明',
    '位置用于推荐附近场馆和记录运动轨迹，相机用于扫码入场，相册用于上传图片。',
  ],
  '/ThirdPartyAdk.html': ['第三方共享个人信息清单', '微信登录：昵称、头像。地图服务：位置。'],
  '/AboutUs.html': ['关于澜翎', '澜翎运动让市民更方便地找到身边的场馆、活动和运动伙伴。'],
}

/** The site with the agreements that the app links to. */
export const legalPages: Service = (call, response, path) => {
  // The keys hold the slash and the ending, so the match is exact: "/AboutUs" without ".html" gets
  // 404.
  const page = PAGES[path]
  // The message names call.path, while the lookup uses the path handed in.
  if (!page) return sendJson(response, `There is no ${call.path}`, 404)
  const [title, text] = page
  const head = `<meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title>`
  const style = 'margin:24px 20px;font:16px/1.75 sans-serif;color:#24262a'
  const html = `<!doctype html><html lang="zh">${head}<body style="${style}"><h1>${title}</h1><p>${text}</p>`
  send(response, html, 'text/html; charset=utf-8')
}
