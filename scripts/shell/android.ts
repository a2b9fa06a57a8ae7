import {
  copyFileSync,
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from 'node:fs'
import { appId } from '../../settings/appId.ts'
import type { Settings } from '../../settings/Settings.ts'
import { editFile, isLocal, shellVersion } from './project.ts'

/** What the app asks Android for; the shops refuse an app that asks for more than it uses. */
const permissions = [
  'INTERNET',
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'CAMERA',
  'RECORD_AUDIO',
  'MODIFY_AUDIO_SETTINGS',
  'POST_NOTIFICATIONS',
  'ACTIVITY_RECOGNITION',
  'ACCESS_WIFI_STATE',
  'WAKE_LOCK',
].map((name) => `    <uses-permission android:name="android.permission.${name}" />`)

/** Other apps that the app asks for: without a word here Android hides them, the camera too. */
const queries = `    <queries>
${['IMAGE_CAPTURE', 'VIDEO_CAPTURE']
  .map((name) => `        <intent><action android:name="android.media.action.${name}" /></intent>`)
  .join('\n')}
    </queries>`

/** Changes of the phone through which the app goes on, and a run with it. */
const survived = ['density', 'fontScale', 'fontWeightAdjustment']

/** The Android version that the app is made for, and the build tools that know it. */
const SDK = 36
const BUILD_TOOLS = '8.9.1'

const shapedIcon = `<?xml version="1.0" encoding="utf-8"?>
<adaptive-icon xmlns:android="http://schemas.android.com/apk/res/android">
    <background android:drawable="@color/ic_launcher_background" />
    <foreground><inset android:drawable="@mipmap/ic_launcher_foreground" android:inset="16%" /></foreground>
</adaptive-icon>
`

const everything = ['root', 'file', 'database', 'sharedpref', 'external']
  .map((domain) => `        <exclude domain="${domain}" path="." />`)
  .join('\n')
const noBackup = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
    <cloud-backup>
${everything}
    </cloud-backup>
    <device-transfer>
${everything}
    </device-transfer>
</data-extraction-rules>
`

/** What no plugin from elsewhere does. */
const ownPlugins = [
  'AntiSpamPlugin',
  'MediaPermissionsPlugin',
  'StepCounterPlugin',
  'WakeLockPlugin',
]

const REGISTERED = ` {

    @Override
    public void onCreate(android.os.Bundle savedInstanceState) {
${ownPlugins.map((name) => `        registerPlugin(${name}.class);`).join('\n')}
        super.onCreate(savedInstanceState);
        androidx.activity.EdgeToEdge.enable(this);
    }
}
`

/** Completes the project that Capacitor made; may run again at any time. */
export function completeAndroid({ pushService }: Settings): void {
  copyPushAccount(pushService)
  editFile('android/app/src/main/AndroidManifest.xml', (manifest) =>
    manifest
      .replace(/\s*<uses-permission[^>]*>/g, '')
      .replace(/\s*<queries>[^]*?<\/queries>/g, '')
      .replace(/\s*<\/manifest>/, `\n${permissions.join('\n')}\n${queries}\n</manifest>`)
      .replace(/(android:configChanges=")([^"]*)/, (_found, name: string, changes: string) => {
        const others = changes.split('|').filter((change) => !survived.includes(change))
        return name + [...others, ...survived].join('|')
      })
      .replace(/ android:usesCleartextTraffic="\w+"/, '')
      .replace(/ android:(allowBackup|fullBackupContent|dataExtractionRules)="[^"]*"/g, '')
      .replace(
        '<application',
        `<application android:usesCleartextTraffic="${isLocal}" android:allowBackup="false" android:fullBackupContent="false" android:dataExtractionRules="@xml/no_backup"`,
      ),
  )
  // The login must not travel with the phone's backups.
  writeFileSync('android/app/src/main/res/xml/no_backup.xml', noBackup)
  editFile('android/variables.gradle', (versions) =>
    versions.replace(/(compileSdkVersion|targetSdkVersion) = \d+/g, `$1 = ${SDK}`),
  )
  editFile('android/build.gradle', (build) =>
    build.replace(/(com\.android\.tools\.build:gradle:)[\d.]+/, `$1${BUILD_TOOLS}`),
  )
  const { name, code } = shellVersion()
  editFile('android/app/build.gradle', (build) =>
    build
      .replace(/versionCode \d+/, `versionCode ${code}`)
      .replace(/versionName "[^"]*"/, `versionName "${name}"`),
  )
  addOwnPlugins()
  cpSync('scripts/shell/res', 'android/app/src/main/res', { recursive: true })
  setIcon()
}

/** Without its account, an app that registers for notices ends at its start. */
function copyPushAccount(needed: boolean): void {
  const account = 'settings/google-services.json'
  const copy = 'android/app/google-services.json'
  if (!needed) return rmSync(copy, { force: true })
  if (!existsSync(account)) {
    console.error(
      'The settings want notices: put google-services.json of your push account into "settings", or turn pushService off.',
    )
    process.exit(1)
  }
  copyFileSync(account, copy)
}

function addOwnPlugins(): void {
  const folder = `android/app/src/main/java/${appId.replaceAll('.', '/')}`
  for (const name of ownPlugins) {
    const plugin = readFileSync(`scripts/shell/${name}.java`, 'utf8')
    writeFileSync(`${folder}/${name}.java`, plugin.replace('APP_PACKAGE', appId))
  }
  editFile(`${folder}/MainActivity.java`, (activity) =>
    activity.replace(/(extends BridgeActivity) \{[^]*$/, `$1${REGISTERED}`),
  )
}

/** One large picture serves every screen; where Android cuts icons to a shape, the wing keeps clear of the edge. */
function setIcon(): void {
  const resources = 'android/app/src/main/res'
  for (const folder of readdirSync(resources)) {
    if (folder.startsWith('mipmap-') && !folder.includes('anydpi')) {
      rmSync(`${resources}/${folder}`, { recursive: true })
    }
  }
  mkdirSync(`${resources}/mipmap-xxxhdpi`)
  for (const name of ['ic_launcher', 'ic_launcher_round']) {
    copyFileSync('scripts/shell/icon.png', `${resources}/mipmap-xxxhdpi/${name}.png`)
    writeFileSync(`${resources}/mipmap-anydpi-v26/${name}.xml`, shapedIcon)
  }
  copyFileSync('scripts/shell/icon.png', `${resources}/mipmap-xxxhdpi/ic_launcher_foreground.png`)
  editFile(`${resources}/values/ic_launcher_background.xml`, (colours) =>
    colours.replace(/#\w+/, '#FA6521'),
  )
  editFile(`${resources}/values/styles.xml`, (styles) =>
    styles.replace('@drawable/splash', '@android:color/white'),
  )
}
