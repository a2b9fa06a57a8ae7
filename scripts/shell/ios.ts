import { copyFileSync, readdirSync, writeFileSync } from 'node:fs'
import { editFile, isLocal, shellVersion } from './project.ts'

/** Why the app asks; iOS shows these texts to the user. */
const reasons = {
  NSLocationWhenInUseUsageDescription: '用于查找附近的场馆和活动，并记录你的运动轨迹',
  NSLocationAlwaysAndWhenInUseUsageDescription: '用于在锁屏或切换应用后继续记录你的运动轨迹',
  NSCameraUsageDescription: '用于扫描二维码、拍摄照片和视频以及人脸录入',
  NSMicrophoneUsageDescription: '用于录制视频的声音和语音消息',
  NSPhotoLibraryUsageDescription: '用于选择要上传的照片和视频',
  NSPhotoLibraryAddUsageDescription: '用于把图片和视频保存到相册',
  NSContactsUsageDescription: '用于从通讯录中选择要邀请的好友',
  NSMotionUsageDescription: '用于统计你的步数',
}

const entries: Record<string, string> = {
  ...Object.fromEntries(
    Object.entries(reasons).map(([key, text]) => [key, `<string>${text}</string>`]),
  ),
  CFBundleDevelopmentRegion: '<string>zh_CN</string>',
  UIBackgroundModes: '<array><string>location</string><string>audio</string></array>',
  NSAppTransportSecurity: `<dict><key>NSAllowsLocalNetworking</key><${isLocal}/></dict>`,
}

const WHITE_PIXEL =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAAAAAA6fptVAAAACklEQVR4nGP4DwABAQEAsTj2FAAAAABJRU5ErkJggg=='

const pushHandlers = `
    func application(_ application: UIApplication, didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data) {
        NotificationCenter.default.post(name: .capacitorDidRegisterForRemoteNotifications, object: deviceToken)
    }

    func application(_ application: UIApplication, didFailToRegisterForRemoteNotificationsWithError error: Error) {
        NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
    }
}
`

/** Completes the project that Capacitor made; may run again at any time. */
export function completeIos(): void {
  editFile('ios/App/App/Info.plist', (list) =>
    Object.entries(entries).reduce((text, [key, value]) => setEntry(text, key, value), list),
  )
  const { name, code } = shellVersion()
  editFile('ios/App/App.xcodeproj/project.pbxproj', (project) =>
    project
      .replace(/CURRENT_PROJECT_VERSION = [^;]+/g, `CURRENT_PROJECT_VERSION = ${code}`)
      .replace(/MARKETING_VERSION = [^;]+/g, `MARKETING_VERSION = ${name}`),
  )
  editFile('ios/App/App/AppDelegate.swift', (delegate) =>
    delegate.includes('didRegisterForRemoteNotifications')
      ? delegate
      : delegate.replace(/\n}\s*$/, pushHandlers),
  )
  setPictures()
}

/** The icon, and a white start screen. */
function setPictures(): void {
  const pictures = 'ios/App/App/Assets.xcassets'
  copyFileSync('scripts/shell/icon.png', `${pictures}/AppIcon.appiconset/AppIcon-512@2x.png`)
  const splash = `${pictures}/Splash.imageset`
  for (const file of readdirSync(splash).filter((name) => name.endsWith('.png'))) {
    writeFileSync(`${splash}/${file}`, Buffer.from(WHITE_PIXEL, 'base64'))
  }
}

function setEntry(list: string, key: string, value: string): string {
  const known = new RegExp(`\\s*<key>${key}</key>\\s*<(\\w+)>[^]*?</\\1>`)
  return list
    .replace(known, '')
    .replace(/\s*<\/dict>\s*<\/plist>/, `\n\t<key>${key}</key>\n\t${value}\n</dict>\n</plist>`)
}
