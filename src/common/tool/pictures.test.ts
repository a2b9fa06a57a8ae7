/*
 * Checks how picture addresses are completed and how the object store's processing commands are
 * appended to them. The commands travel in the query, so the cases turn on what already follows
 * the question mark.
 */
import { expect, it } from 'vitest'
import {
  filmFrame,
  getBackgroundImageFullUrl,
  imagesCompressionByImageslim,
  imagesCompressionByImageView2,
} from './pictures'

// A relative path fails the URL check and comes back untouched, even with its `&amp;`.
it.each([
  ['https://a.cn/p?x=1&amp;y=2&AMP;z', 'https://a.cn/p?x=1&y=2&z'],
  ['//a.cn/p?x&amp;y', 'http://a.cn/p?x&y'],
  ['/static/a.png?x&amp;y', '/static/a.png?x&amp;y'],
  ['data:image/png;base64,AA', 'data:image/png;base64,AA'],
  [undefined, ''],
])('completes %s', (url, full) => expect(getBackgroundImageFullUrl(url)).toBe(full))

it('has a default picture', () =>
  expect(getBackgroundImageFullUrl('', true)).toMatch(/^http.+png$/))

// A film frame already has its `?`, so the style joins it with a slash; the empty address must not
// become a bare query.
it.each([
  ['a.jpg', 'a.jpg?imageView2/0/w/450/interlace/1'],
  ['a.mp4?vframe/jpg/offset/1', 'a.mp4?vframe/jpg/offset/1/imageView2/0/w/450/interlace/1'],
  ['a.jpg?imageView2/1', 'a.jpg?imageView2/1'],
  ['', ''],
])('asks for a smaller %s', (url, small) => expect(imagesCompressionByImageView2(url)).toBe(small))

it('asks for a lighter picture', () =>
  expect(imagesCompressionByImageslim('a.jpg')).toBe('a.jpg?imageslim/zlevel/5'))

// Only the first `?` is replaced; the later one stays, as does `$&`.
it.each([
  ['v/clip.mp4', 'v/clip.mp4?vframe/jpg/offset/5'],
  ['v/clip.mp4?t=1', 'v/clip.mp4?vframe/jpg/offset/5&t=1'],
  ['v/clip.mp4?t=$&?', 'v/clip.mp4?vframe/jpg/offset/5&t=$&?'],
])('finds the poster of %s', (url, poster) => expect(filmFrame(url, 'jpg', 5)).toBe(poster))
