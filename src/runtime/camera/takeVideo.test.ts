import { beforeEach, expect, it, vi } from 'vitest'
import { openAppSettings } from '../appSettings'
import { showOverlay } from '../overlays'
import { permissionState } from '../permissions'
import { showToast } from '../prompts'
import { takeVideo } from './takeVideo'

vi.mock('../system', () => ({ platform: 'ios' }))
vi.mock('../appSettings', () => ({ openAppSettings: vi.fn() }))
vi.mock('../overlays', () => ({ showOverlay: vi.fn() }))
vi.mock('../permissions', () => ({ permissionState: vi.fn() }))
vi.mock('../prompts', () => ({ showToast: vi.fn() }))
vi.mock('../storage', () => {
  const values = new Map<string, unknown>()
  const get = (key: string) => values.get(key)
  return { storage: { get, set: (key: string, value: unknown) => values.set(key, value) } }
})

const film = { path: 'blob:film', size: 9, duration: 3 }
const told = { success: vi.fn(), fail: vi.fn() }

beforeEach(() => void vi.clearAllMocks())

it('lets an iPhone ask for its camera once, and then leads to the settings', async () => {
  vi.mocked(permissionState).mockResolvedValue('prompt')
  vi.mocked(showOverlay).mockResolvedValue('refused')
  await takeVideo(told, {})
  expect(told.fail).toHaveBeenCalledWith('未获得授权')

  await takeVideo(told, {})
  expect(showToast).toHaveBeenCalledWith('请授予相机和麦克风权限后再进行录制')
  expect(openAppSettings).toHaveBeenCalled()
  expect(showOverlay).toHaveBeenCalledTimes(1)

  vi.mocked(permissionState).mockResolvedValue('granted')
  vi.mocked(showOverlay).mockResolvedValue(film)
  await takeVideo(told, { videoMaximumDuration: 30 })
  expect(told.success).toHaveBeenCalledWith({ fullPath: film.path, fileSize: film.size })
})
