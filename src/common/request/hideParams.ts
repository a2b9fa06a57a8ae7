/** Venue addresses whose answers come in a form meant for the app when they are asked so. */
const markedPaths = [
  '/venue/venue_detail/card',
  '/home/Venue/getRechargeCard',
  '/home/venue_course/group',
  '/venue/course/gradeList',
  '/home/venue_course/schedule',
  '/venue/course/teamList',
  '/venue/venue_detail/VenueDetailData',
  '/venue/course/personalList',
]

interface Markable {
  url?: string
  data?: Record<string, unknown>
}

/** Marks a request to one of these addresses; a request that cannot be marked goes on as it is. */
export function packApiHideParams(options?: Markable): void {
  const { url } = options ?? {}
  if (!url || !markedPaths.some((path) => url.includes(path))) return
  try {
    options!.data!.app_hide = 1
  } catch (error) {
    console.log('处理接口出错:', error)
  }
}
