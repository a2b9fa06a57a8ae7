import { editFile, isLocal, shellVersion } from './project.ts'

/** What the app asks Android for, with the last Android version that needs it where it was replaced. */
const permissions: Record<string, number | undefined> = {
  INTERNET: undefined,
  ACCESS_COARSE_LOCATION: undefined,
  ACCESS_FINE_LOCATION: undefined,
  ACCESS_BACKGROUND_LOCATION: undefined,
  CAMERA: undefined,
  RECORD_AUDIO: undefined,
  MODIFY_AUDIO_SETTINGS: undefined,
  READ_MEDIA_IMAGES: undefined,
  READ_MEDIA_VIDEO: undefined,
  READ_EXTERNAL_STORAGE: 32,
  WRITE_EXTERNAL_STORAGE: 29,
  READ_CONTACTS: undefined,
  CALL_PHONE: undefined,
  POST_NOTIFICATIONS: undefined,
  ACTIVITY_RECOGNITION: undefined,
}

/** Completes the project that Capacitor made; may run again at any time. */
export function completeAndroid(): void {
  editFile('android/app/src/main/AndroidManifest.xml', (manifest) =>
    manifest
      .replace(/\s*<uses-permission[^>]*>/g, '')
      .replace(/\s*<\/manifest>/, `\n${permissionLines()}\n</manifest>`)
      .replace(/ android:usesCleartextTraffic="\w+"/, '')
      .replace('<application', `<application android:usesCleartextTraffic="${isLocal}"`),
  )
  const { name, code } = shellVersion()
  editFile('android/app/build.gradle', (build) =>
    build
      .replace(/versionCode \d+/, `versionCode ${code}`)
      .replace(/versionName "[^"]*"/, `versionName "${name}"`),
  )
}

function permissionLines(): string {
  return Object.entries(permissions)
    .map(([name, last]) => {
      const until = last ? ` android:maxSdkVersion="${last}"` : ''
      return `    <uses-permission android:name="android.permission.${name}"${until} />`
    })
    .join('\n')
}
