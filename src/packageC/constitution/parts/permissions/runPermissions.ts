import { permission } from '@/common/permission'
import { readSchoolIdentity } from '@/domains/schoolSport/authStatus'
import { permissionState } from '@/runtime/permissions'
import { platform, type Platform } from '@/runtime/system'

/** One thing that a run needs of the phone. */
export interface PermissionEntry {
  name: string
  id: string
  description?: string
  /** Only students need it, for the face check of school runs. */
  school?: boolean
  /** Granted at the last test. */
  haven?: boolean
}

const android = (name: string, permissionName: string, description: string, school = false) => ({
  name,
  id: `android.permission.${permissionName}`,
  description,
  school,
})

const tables: Record<Platform, PermissionEntry[]> = {
  android: [
    android(
      '定位',
      'ACCESS_FINE_LOCATION',
      '如不允许,你将无法在运动中获取你的位置帮助你记录你的运动成绩,澜翎运动App不会向第三方透露',
    ),
    android(
      '运动与健康',
      'ACTIVITY_RECOGNITION',
      '如不允许,你将无法同步运动健康数据至澜翎运动,澜翎运动App不会向第三方透露',
    ),
    android(
      '相机',
      'CAMERA',
      '如不允许,你将无法在App中拍摄照片和视频,也无法使用扫一扫等功能',
      true,
    ),
    android('录音', 'RECORD_AUDIO', '如不允许,你将无法在App中使用语音消息和视频录制功能', true),
    android(
      '设备信息',
      'READ_PHONE_STATE',
      '为保障澜翎运动能实现与安全稳定运行之目的，我们需使用该设备的相关信息',
      true,
    ),
  ],
  ios: [
    { name: '定位', id: 'location' },
    { name: '相机', id: 'camera' },
    { name: '录音', id: 'record' },
  ],
  web: [
    {
      name: '定位',
      id: 'geolocation',
      description: '如已拒绝，请在浏览器的网站设置中允许本站使用位置信息',
    },
  ],
}

const isLocation = (id: string) => /location|LOCATION/.test(id)

/** Never asks the user. */
const isGranted: Record<Platform, (id: string) => Promise<boolean>> = {
  android: (id) => permission.checkAndroidPermission(id),
  ios: async (id) =>
    (!isLocation(id) || (await permission.checkSystemEnableLocation())) &&
    permission.judgeIosPermission(id as 'location'),
  // A browser asks by itself as soon as the position is wanted.
  web: async () => (await permissionState('geolocation')) !== 'denied',
}

/** Tests what a run needs of this phone; only a student who is known as one needs the camera. */
export async function testPermissions() {
  const entries = tables[platform]
  const needsSchool = entries.some(({ school }) => school)
  const identity = needsSchool ? await readSchoolIdentity().catch(() => undefined) : undefined
  const own = entries.filter(({ school }) => !school || identity?.student)
  const permissions = await Promise.all(
    own.map(async (entry) => ({ ...entry, haven: await isGranted[platform](entry.id) })),
  )
  return { permissions, isComplete: permissions.every(({ haven }) => haven) }
}

/** Lets the user grant it, here or in the phone's settings; "switch" when the phone does not locate at all. */
export async function askPermission({ id }: PermissionEntry): Promise<'switch' | void> {
  if (platform === 'web') return navigator.geolocation.getCurrentPosition(() => {})
  if (isLocation(id) && !(await permission.checkSystemEnableLocation())) return 'switch'
  const isGiven =
    platform === 'android'
      ? (await permission.requestAndroidPermission(id)) === 1
      : await permission.requestIosPermission(id as 'location')
  if (!isGiven) permission.gotoAppPermissionSetting()
}
