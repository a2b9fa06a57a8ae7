import { hideLoading, showLoading } from '@/runtime/prompts'
import { DataService } from '@/service/DataService'

/**
 * Waits for a place that is being chosen, and for the regions in which its codes are looked up: the app's
 * start may have missed them. Where they don't come now either, the place has no codes.
 */
export async function withRegions<Place>(choice: Promise<Place>): Promise<Place> {
  const regions = DataService.RegionList().catch(console.log)
  const place = await choice
  showLoading()
  await regions
  hideLoading()
  return place
}
