import settings from '@settings'
import { chatPaths, clubPaths, mainPaths, newerPaths } from './endpoints/namedPaths.ts'
import { withBase } from './endpoints/withBase.ts'

const { host, govHost, imHost, imApi, baseHost, wwwHost, DEBUG } = settings
const newHost = `${baseHost}/api`

/** The addresses and switches of this build; an address is named after what it serves. */
export const config = Object.freeze({
  host,
  govHost,
  imHost,
  imApi,
  newHost,
  baseHost,
  wwwHost,
  DEBUG,
  loginBackgroundImage: settings.loginBackgroundImage,
  m_appid: settings.m_appid,
  qiniuImgHost: settings.qiniuImgHost,
  qiniuHost: settings.qiniuHost,

  checkAppUpdate: `${wwwHost}/api/common/checkVersion`,
  updateNotify: `${baseHost}/common/v1/app/updateNotify`,
  ...withBase(host, mainPaths),
  ...clubPaths,
  ...withBase(newHost, newerPaths),
  ...withBase(imApi, chatPaths),
})
