/*
 * Checks how a post's text is cut at its marks, and which marks stay in the words. Pairs of marks
 * vanish even around an unknown name, while a mark without a partner stays with the text behind
 * it.
 */
import { expect, it } from 'vitest'
import { cutPostText } from './textPieces'

const member = { id: 7, user_nickname: '阿海' }
const gym = { id: 3, name: '翎动羽毛球馆' }
/**
 * The second key is also the member's nickname; the first case expects the member to win over the
 * venue.
 */
const venues = { '@羽毛球馆@': gym, '@阿海@': gym }

it.each([
  [
    'words, a venue and a member',
    '周三去@羽毛球馆@，叫上@阿海@',
    [
      { text: '周三去' },
      { text: '羽毛球馆', venue: gym },
      { text: '，叫上' },
      { text: '阿海', member },
      { text: '' },
    ],
  ],
  [
    'somebody whom nobody mentioned',
    '问@路人@吧',
    [{ text: '问' }, { text: '路人' }, { text: '吧' }],
  ],
  ['a single mark', '六点@海滨公园', [{ text: '六点' }, { text: '@海滨公园' }]],
  [
    'a mark before a name',
    'a@b@阿海@',
    [{ text: 'a' }, { text: '@b' }, { text: '阿海', member }, { text: '' }],
  ],
  ['signs that look like markup', '&quot;<b>好</b>&quot;&lt;', [{ text: '"<b>好</b>"&lt;' }]],
  ['names that every object has', '@toString@', [{ text: '' }, { text: 'toString' }, { text: '' }]],
  ['nothing', undefined, [{ text: '' }]],
])('cuts %s', (_name, content, pieces) => {
  expect(cutPostText(content, [member], venues)).toEqual(pieces)
})
