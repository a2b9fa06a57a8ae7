import settings from '@settings'
import { chatPaths, clubPaths, mainPaths, newerPaths } from './namedPaths.ts'

const { host, govHost, imHost, imApi, baseHost, wwwHost, DEBUG } = settings
const newHost = `${baseHost}/api`

/** Puts the base address in front of each path. */
function behind<Name extends string>(base: string, paths: Record<Name, string>) {
  const addresses = Object.entries<string>(paths).map(([name, path]) => [name, base + path])
  return Object.fromEntries(addresses) as Record<Name, string>
}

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
  ...behind(host, mainPaths),
  ...clubPaths,
  ...behind(newHost, newerPaths),
  ...behind(imApi, chatPaths),
})
