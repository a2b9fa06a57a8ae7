import type { IconName } from '@/look/icons'
import { isIcon } from '@/look/pageIcons'

/** What pages and records call an icon, and the icon that is drawn. */
const glyphs = new Map<string, IconName>(
  Object.entries({
    iconAttest: 'rosette-discount-check',
    iconClock: 'clock',
    iconClose: 'circle-x',
    iconComments: 'message-circle',
    iconGPS: 'map-pin',
    iconGPS2: 'map-pin',
    iconLikes: 'thumb-up-filled',
    iconLikesEmpty: 'thumb-up',
    iconMap: 'map',
    iconPersonInCharge: 'user',
    iconPlay1: 'player-play-filled',
    iconPV: 'eye',
    iconShare: 'share-3',
    iconSport: 'run',
    iconTriangleDown: 'caret-down-filled',
    iconTriangleUp: 'caret-up-filled',

    'icon-angle-right': 'chevron-right',
    'icon-angle-down': 'chevron-down',
    'icon-sousuo': 'search',
    'icon-yuejiaoliantuichu': 'circle-x',
    'icon-yuechangguanbuzhichi': 'circle-x',
    'icon-yuechangguangouxuanze': 'check',
    'icon-dianzan': 'heart-filled',
    'icon-weidianzan': 'heart',
    'icon-jiaoliannanjiaolian': 'gender-male',
    'icon-jiaoliannvjiaolian': 'gender-female',

    'icon-mingdan': 'clipboard-list',
    'icon-yuesaihuodongshijian': 'clock',
    'icon-dingwei': 'map-pin',
    'icon-huodongleixing': 'tag',

    'icon-shangpin': 'shopping-cart',
    'icon-zhifukaituan': 'wallet',
    'icon-yaoqinghaoyou': 'user-plus',
    'icon-gouwudai': 'shopping-bag',
    'icon-wode-huiyuan': 'crown',

    'icon-zhongyangkongtiao': 'air-conditioning',
    'icon-zulintingchechang': 'parking',
    'icon-zulinloucengfuti': 'elevator',
    'icon-zulinwangluo': 'wifi',
    'icon-zulindianhua': 'phone',
    'icon-zulinpaiyan': 'wind',
    'icon-zulinpaiwu': 'droplet',
    'icon-zulintianranqi': 'bolt',
    'icon-keminghuo': 'flame',
  } satisfies Record<string, IconName>),
)

/** The icon of a glyph, or of one of the app's own icon names; nothing for an unknown one. */
export const iconOf = (glyph: string): IconName | undefined =>
  glyphs.get(glyph) ?? (isIcon(glyph) ? glyph : undefined)
