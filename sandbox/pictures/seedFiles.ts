import type { Scene } from '../records/pictures.ts'
import { Seeded } from '../records/seeded.ts'
import { drawAppPicture } from './appPictures.ts'
import { drawPortrait } from './portraits.ts'
import { drawArticle, drawLoginBackground, drawScene, sceneNames } from './scenes.ts'

/** Shown when a name tells nothing. */
const OUTDOORS: Scene[] = ['sea', 'park', 'running', 'cycling', 'stadium', 'volleyball']

/** The kinds of questions that the app knows by itself, by the number of their sign. */
const HELP_SIGNS = ['order', 'venue', 'member', 'route', 'license', 'wallet', 'lock', 'clock']

/** Draws the file of a seed record: a portrait, or the scene that its name tells. */
export function drawSeedFile(key: string): string {
  if (key.startsWith('appimg/')) return drawAppPicture(key)
  const [, sign] = /^help\/(\d)/.exec(key) ?? []
  if (sign) return drawAppPicture(`${HELP_SIGNS[Number(sign) - 1]}.png`)
  const [, number, sex] = /avatar\/(\w+)-(\d)/.exec(key) ?? []
  if (number) return drawPortrait(number, Number(sex))
  const seeded = new Seeded(key)
  const [, article] = /article\/([\w-]+)-\d+\./.exec(key) ?? []
  if (article) return drawArticle(article, seeded)
  if (key.startsWith('login-background')) return drawLoginBackground(seeded)
  return drawScene(sceneOf(key) ?? seeded.pick(OUTDOORS), seeded)
}

/** The longest name wins: "table-tennis" is no "tennis". */
const sceneOf = (key: string): Scene | undefined =>
  sceneNames
    .toSorted((one, other) => other.length - one.length)
    .find((scene) => key.includes(scene))
