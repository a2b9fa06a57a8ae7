/*
 * Turns service sites into map markers with a callout that opens on a tap. The service time is
 * worked out from the rules and is the same on each marker, while the name, place, sports and
 * picture come from the site itself.
 */
import settings from '@settings'
import { type ServiceSiteRecord, serviceTime } from '@/domains/instructors/instructor'
import type { MapMarker } from '@/runtime/map/types'
import { type PunchRuleRecord, SocialInstructorService } from '@/service/SocialInstructorService'

/**
 * The shared look. Each marker spreads it into an object of its own, so one site's content never
 * lands in another's callout.
 */
const callout = {
  color: '#000000',
  fontSize: 14,
  borderRadius: 4,
  borderWidth: 1,
  borderColor: '#CCCCCC',
  bgColor: '#FFFFFF',
  padding: 5,
  display: 'BYCLICK' as const,
}

/** Service sites as markers; a tap on one says when and for what sports it is there. */
export function siteMarkers(sites: ServiceSiteRecord[], rules: PunchRuleRecord[]): MapMarker[] {
  // The rules do not depend on the site, so this is done once, before the loop.
  const time = serviceTime(rules)
  const { working, resting } = settings.serviceSitePictures
  return sites.map(({ id, name, latitude, longitude, is_work, sports }) => ({
    id,
    latitude,
    longitude,
    title: name,
    width: 40,
    height: 50,
    iconPath: is_work ? working : resting,
    callout: {
      ...callout,
      content: `${name}\t 点击查看详情\n 服务时间:${time}\n 指导项目:${SocialInstructorService.getSportName(sports)}`,
    },
  }))
}
