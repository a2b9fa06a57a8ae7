import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { build } from 'vite'
import type { Settings } from '../settings/Settings.ts'
import { completeAndroid } from './shell/android.ts'
import { completeIos } from './shell/ios.ts'
import { environment } from './shell/project.ts'

/** `npm run android` and `npm run ios`: builds the app and puts it into the phone's project. */
const platforms = {
  android: {
    complete: completeAndroid,
    next: 'Open the folder "android" in Android Studio, or run "npx cap run android".',
  },
  ios: {
    complete: completeIos,
    next: 'On a Mac with Xcode and CocoaPods run this again, then "npx cap run ios".',
  },
}

const name = process.argv[2] as keyof typeof platforms
const platform = platforms[name]

console.log(`Building with the settings "${environment}"; the variable ENVIRONMENT chooses others.`)
await build({ logLevel: 'warn' })
const { default: settings } = (await import(`../settings/${environment}.ts`)) as {
  default: Settings
}
capacitor(existsSync(name) ? 'sync' : 'add', name)
platform.complete(settings)
console.log(`\nThe project stands in the folder "${name}" and leads to ${settings.host}.`)
console.log(platform.next)

function capacitor(...command: string[]) {
  const { status } = spawnSync('node_modules/.bin/cap', command, {
    stdio: ['ignore', 'inherit', 'inherit'],
  })
  if (status !== 0) process.exit(status ?? 1)
}
