/*
 * Runs the code scanner and hands its text back as a `DeviceResult`.
 */
import { scanCode } from '@/runtime/camera/scanner'
import { deviceResult, type DeviceResult } from '@/values/deviceResult'

export const ScanningQRCode = (): Promise<DeviceResult<string>> => deviceResult(scanCode())
