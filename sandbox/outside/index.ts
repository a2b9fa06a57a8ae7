/*
 * Hands a call to the service whose address prefix it carries. A service sees the path without
 * that prefix, and the boolean result lets the caller go on when nothing matched.
 */
import type { ServerResponse } from 'node:http'
import type { Call } from '../call.ts'
import { drawAppPicture } from '../pictures/appPictures.ts'
import { drawMapTile } from '../pictures/mapTiles.ts'
import { organisersDocuments } from './documents.ts'
import { errorWebhook } from './errorWebhook.ts'
import { legalDocuments } from './legalDocuments.ts'
import { livePlayer } from './livePlayer.ts'
import { liveSports } from './liveSports.ts'
import { firstMapVendor, secondMapVendor } from './maps.ts'
import { storedFiles, uploads } from './objectStore.ts'
import { pictureService, type Service } from './service.ts'
import { speech } from './speech.ts'
import { weather } from './weather.ts'

const services: Record<string, Service> = {
  '/upload': uploads,
  '/files': storedFiles,
  '/pictures': pictureService(drawAppPicture),
  '/map/tiles': pictureService(drawMapTile),
  '/map/reverse': firstMapVendor,
  '/map/geocoder': secondMapVendor,
  '/weather': weather,
  '/speech': speech,
  '/legal': legalDocuments,
  '/live': livePlayer,
  '/live-sports': liveSports,
  '/documents': organisersDocuments,
  '/webhook/errors': errorWebhook,
}

/** Answers in place of services that are not the platform's own; tells whether it did. */
export async function answerOutside(call: Call, response: ServerResponse): Promise<boolean> {
  // The slash after the prefix matters: "/live-sports/api" must not go to "/live".
  const address = Object.keys(services).find(
    (prefix) => call.path === prefix || call.path.startsWith(`${prefix}/`),
  )
  if (!address) return false
  // "/weather" leaves an empty path, "/map/tiles/3" leaves "/3". Awaiting passes a service's
  // failure on to the caller and holds back the result until the service is done.
  await services[address]!(call, response, call.path.slice(address.length))
  return true
}
