import settings from '@settings'
import { Validator } from '../Validator'

const defaultPicture = `${settings.website}/default.png`

/** The address to show for a picture address from the back end. */
export function getBackgroundImageFullUrl(url?: string | null, useDefault = false): string {
  if (!url) return useDefault ? defaultPicture : ''
  const address = url.startsWith('//') ? `http:${url}` : url
  return Validator.$isURL(address) ? address.replace(/&amp;/gi, '&') : url
}

/** Asks the object store for a picture that is 450 wide. */
export const imagesCompressionByImageView2 = (url: string) =>
  addStyle(url, 'imageView2/0/w/450/interlace/1')

/** Asks the object store for a picture of fewer bytes. */
export const imagesCompressionByImageslim = (url: string) => addStyle(url, 'imageslim/zlevel/5')

/** Asks the object store for one picture of a film: `filmFrame(url, 'jpg', 5)`, its fifth second. */
export const filmFrame = (url: string, format: 'jpg' | 'png', second: number) => {
  const frame = `vframe/${format}/offset/${second}`
  return url.includes('?') ? url.replace('?', () => `?${frame}&`) : `${url}?${frame}`
}

function addStyle(url: string, style: string): string {
  if (!url || url.includes('?imageView2/')) return url
  return `${url}${url.includes('?vframe/') ? '/' : '?'}${style}`
}

/** The object store's picture of a film at its first second. */
export const filmCover = (film: string) => `${film}?vframe/jpg/offset/1`

/** Begins to fetch a picture that is about to be drawn. */
export function fetchPicture(picture?: string): void {
  if (picture) new Image().src = getBackgroundImageFullUrl(picture)
}
