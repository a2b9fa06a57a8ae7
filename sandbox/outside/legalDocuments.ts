/*
 * Serves the agreements as small HTML pages. The name in the path is the key of the table, whose
 * entries hold a title and its paragraphs; each paragraph becomes one p element, and an unknown
 * name is answered with 404.
 */
import { send, sendJson } from '../messages.ts'
import type { Service } from './service.ts'

const documents: Record<string, [title: string, paragraphs: string[]]> = {
  UserAgreement: [
    '用户协议',
    [
      '欢迎使用澜翎运动。注册或使用本应用，即表示您同意本协议。',
      '您应提供真实的资料，并妥善保管自己的帐号。',
      '请根据自己的身体状况参加运动，遵守场馆和活动的规定。',
    ],
  ],
  PrivacyPolicy: [
    '隐私政策',
    [
      '我们只收集提供服务所必需的信息，例如手机号、运动记录和位置。',
      '您可以随时在设置中查看、更正您的信息，或注销帐号。',
    ],
  ],
  ThirdPartyAdk: [
    '第三方共享个人信息清单',
    ['支付、地图和消息推送由第三方提供，它们只收到完成服务所需的信息。'],
  ],
  ApplicationPermission: [
    '应用权限说明',
    ['位置：记录运动轨迹，推荐附近场馆。', '相机和相册：扫码、上传照片。', '麦克风：发送语音。'],
  ],
  AboutUs: ['关于澜翎', ['澜翎运动，让城市里的每个人都动起来。']],
  Disclaimer: [
    '免责声明',
    [
      '请确认您的身体状况适合运动；患有心脏病、高血压等疾病的，请先咨询医生。',
      '因不遵守场馆规定或不当使用器械造成的损伤，由本人承担。',
    ],
  ],
  SchoolConvention: [
    '市民入校锻炼文明公约',
    [
      '实名预约、凭码入校，不把预约转给他人，按时进出校园。',
      '只在开放的区域锻炼，不进入教学楼和学生活动区，不影响教学秩序。',
      '爱护设施和草木，不吸烟，不带宠物，垃圾随手带走。',
      '多次违约或违反公约的，学校可以停止其入校预约。',
    ],
  ],
}

/** The site of the agreements that the app shows. */
export const legalDocuments: Service = (_call, response, path) => {
  // Strips a leading slash and a closing ".html", hence the g flag: "/AboutUs.html" and "/AboutUs"
  // both find AboutUs. The empty array lets an unknown name unpack into two undefined values
  // rather than throw.
  const [title, paragraphs] = documents[path.replace(/^\/|\.html$/g, '')] ?? []
  if (!title || !paragraphs) return sendJson(response, 'There is no such document', 404)
  const text = paragraphs.map((paragraph) => `<p>${paragraph}</p>`).join('')
  const look = 'margin: 24px 20px; color: #24262a; font: 15px/1.75 system-ui, sans-serif'
  send(
    response,
    `<!doctype html><html lang="zh-CN"><meta name="viewport" content="width=device-width"><title>${title}</title><body style="${look}"><h1 style="font-size: 20px">${title}</h1>${text}</body></html>`,
    'text/html; charset=utf-8',
  )
}
