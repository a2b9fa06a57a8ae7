import { scanCode } from '@/runtime/scanner'
import { deviceResult, type DeviceResult } from './result'

export const ScanningQRCode = (): Promise<DeviceResult<string>> => deviceResult(scanCode())
