import { openAppSettings, openLocationSettings } from '@/runtime/appSettings'
import {
  isLocationOn,
  permissionState,
  requestPermission,
  type PermissionTopic,
} from '@/runtime/permissions'
import { platform, systemInfo } from '@/runtime/system'

/** Features without a topic are chosen by the user case by case, so they need no permission. */
const iosTopics = {
  location: 'geolocation',
  locationAlways: 'geolocation',
  camera: 'camera',
  photoLibrary: undefined,
  record: 'microphone',
  push: 'notifications',
  contact: undefined,
  calendar: undefined,
  memo: undefined,
} satisfies Record<string, PermissionTopic | undefined>

type IosFeature = keyof typeof iosTopics

const androidTopics: Record<string, PermissionTopic> = {
  'android.permission.ACCESS_FINE_LOCATION': 'geolocation',
  'android.permission.ACCESS_COARSE_LOCATION': 'geolocation',
  'android.permission.ACCESS_BACKGROUND_LOCATION': 'geolocation',
  'android.permission.CAMERA': 'camera',
  'android.permission.RECORD_AUDIO': 'microphone',
  'android.permission.ACTIVITY_RECOGNITION': 'steps',
}

const features: Record<string, { ios?: IosFeature; android?: string }> = {
  location: { ios: 'location', android: 'android.permission.ACCESS_FINE_LOCATION' },
  locationAlways: {
    ios: 'locationAlways',
    android: 'android.permission.ACCESS_BACKGROUND_LOCATION',
  },
  camera: { ios: 'camera', android: 'android.permission.CAMERA' },
  photo: { ios: 'photoLibrary', android: 'android.permission.READ_EXTERNAL_STORAGE' },
  record: { ios: 'record', android: 'android.permission.RECORD_AUDIO' },
  contact: { ios: 'contact', android: 'android.permission.READ_CONTACTS' },
  call: { android: 'android.permission.CALL_PHONE' },
  push: { ios: 'push' },
}

/** What the phone allows the app, and asking for more; every page reaches it as `$permission`. */
export const permission = {
  /** Whether a feature may be used: 1 or true. Android asks the user where that is open. */
  async getPermission(name: string, gotoSetting = false): Promise<boolean | number | undefined> {
    const feature = features[name]
    if (!feature) return undefined
    if (platform === 'ios') {
      return feature.ios ? permission.judgeIosPermission(feature.ios, gotoSetting) : true
    }
    if (!feature.android) return true
    const result = await permission.requestAndroidPermission(feature.android)
    if (result !== 1 && gotoSetting) openAppSettings()
    return result
  },

  checkSystemEnableLocation: isLocationOn,

  /** Asks for one permission; 1 when it is granted. */
  async requestAndroidPermission(name: string): Promise<number> {
    const topic = androidTopics[name]
    return !topic || (await requestPermission(topic)) ? 1 : 0
  },

  /** Never asks the user. */
  async checkAndroidPermission(name: string): Promise<boolean> {
    const topic = androidTopics[name]
    return !topic || (await permissionState(topic)) === 'granted'
  },

  /** The microphone must have been granted already; other features are asked for at their use. */
  async judgeIosPermission(name: IosFeature, gotoSetting = false): Promise<boolean> {
    const topic = iosTopics[name]
    const state = topic ? await permissionState(topic) : 'granted'
    const allowed = state === 'granted' || (state === 'prompt' && name !== 'record')
    if (!allowed && gotoSetting) openAppSettings()
    return allowed
  },

  /** Asks for one permission that the user has not decided on; true when it is granted. */
  async requestIosPermission(name: IosFeature): Promise<boolean> {
    const topic = iosTopics[name]
    return !topic || requestPermission(topic)
  },

  judgeIosPermissionCamera: (gotoSetting = false) =>
    permission.judgeIosPermission('camera', gotoSetting),

  judgeIosPermissionRecord: (gotoSetting = false) =>
    permission.judgeIosPermission('record', gotoSetting),

  gotoAppPermissionSetting: openAppSettings,
  gotoLocationSetting: openLocationSettings,

  os: () => platform,
  sys: () => systemInfo(),
}
