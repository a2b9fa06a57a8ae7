import { copyFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs'
import plist, { type PlistObject } from 'plist'
import type { Settings } from '../../settings/Settings.ts'
import { editFile, isLocal, shellVersion } from './project.ts'
import { privacy } from './privacy.ts'

/** The first version whose web view runs the app. */
const OLDEST = '16.4'

const entries: PlistObject = {
  // Why the app asks; iOS shows these texts to the user.
  NSLocationWhenInUseUsageDescription: '用于查找附近的场馆和活动，并记录你的运动轨迹',
  NSLocationAlwaysAndWhenInUseUsageDescription: '用于在锁屏或切换应用后继续记录你的运动轨迹',
  NSCameraUsageDescription: '用于扫描二维码、拍摄照片和视频以及人脸录入',
  NSMicrophoneUsageDescription: '用于录制视频的声音和语音消息',
  NSPhotoLibraryUsageDescription: '用于选择要上传的照片和视频',
  NSPhotoLibraryAddUsageDescription: '用于把图片和视频保存到相册',
  NSContactsUsageDescription: '用于从通讯录中选择要邀请的好友',
  NSMotionUsageDescription: '用于统计你的步数',
  CFBundleDevelopmentRegion: 'zh_CN',
  UIBackgroundModes: ['location', 'audio'],
  NSAppTransportSecurity: { NSAllowsLocalNetworking: isLocal },
  UIViewControllerBasedStatusBarAppearance: true,
  UIApplicationSceneManifest: {
    UIApplicationSupportsMultipleScenes: false,
    UISceneConfigurations: {
      UIWindowSceneSessionRoleApplication: [
        {
          UISceneConfigurationName: 'Default Configuration',
          UISceneDelegateClassName: '$(PRODUCT_MODULE_NAME).SceneDelegate',
          UISceneStoryboardFile: 'Main',
        },
      ],
    },
  },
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
export function completeIos({ pushService }: Settings): void {
  editFile('ios/App/App/Info.plist', (list) =>
    plist.build({ ...(plist.parse(list) as PlistObject), ...entries }),
  )
  copyFileSync('scripts/shell/SceneDelegate.swift', 'ios/App/App/SceneDelegate.swift')
  writeFileSync('ios/App/App/PrivacyInfo.xcprivacy', plist.build(privacy))
  editFile('ios/App/App.xcodeproj/project.pbxproj', (project) => {
    const { name, code } = shellVersion()
    const complete = addFile(
      addFile(project, 'SceneDelegate.swift', 'AppDelegate.swift'),
      'PrivacyInfo.xcprivacy',
      'config.xml',
    )
    return allowNotices(complete, pushService)
      .replace(/CURRENT_PROJECT_VERSION = [^;]+/g, `CURRENT_PROJECT_VERSION = ${code}`)
      .replace(/MARKETING_VERSION = [^;]+/g, `MARKETING_VERSION = ${name}`)
      .replace(/IPHONEOS_DEPLOYMENT_TARGET = [^;]+/g, `IPHONEOS_DEPLOYMENT_TARGET = ${OLDEST}`)
  })
  editFile('ios/App/Podfile', (pods) =>
    pods.replace(/platform :ios, '[^']+'/, `platform :ios, '${OLDEST}'`),
  )
  editFile('ios/App/App/AppDelegate.swift', (delegate) =>
    delegate.includes('didRegisterForRemoteNotifications')
      ? delegate
      : delegate.replace(/\n}\s*$/, pushHandlers),
  )
  setPictures()
}

/** Names a file in the project wherever one of its kind is named, under numbers of its own. */
function addFile(project: string, file: string, alike: string): string {
  if (project.includes(file)) return project
  const named = new RegExp(`^.*\\b${alike.replace('.', '\\.')}\\b.*\\n`, 'gm')
  const added = (line: string) =>
    line.replaceAll(alike, file).replace(/\b[0-9A-F]{4}(?=[0-9A-F]{20}\b)/g, 'ADDE')
  return project.replace(named, (line) => line + added(line))
}

/** The right to receive notices; without the push service no account grants it. */
function allowNotices(project: string, allowed: boolean): string {
  const rights = 'ios/App/App/App.entitlements'
  const without = project.replace(/\t*CODE_SIGN_ENTITLEMENTS = [^;]+;\n/g, '')
  rmSync(rights, { force: true })
  if (!allowed) return without
  // The shop's own builds turn this into "production".
  writeFileSync(rights, plist.build({ 'aps-environment': 'development' }))
  return without.replace(
    /(\t*)CODE_SIGN_STYLE = /g,
    '$1CODE_SIGN_ENTITLEMENTS = App/App.entitlements;\n$&',
  )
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
