/*
 * Draws a picture of the app as SVG text, choosing what to draw from the picture's name alone.
 * drawAppPicture tries the rows of one ordered table of patterns; the first that matches gets the
 * path and its captured groups and returns the finished picture. Names that no row knows fall
 * through to a guess from the words in them, which settles icon, colour and state. The smaller
 * tables translate captured names or numbers into icons, and the drawing itself is left to
 * imported helpers. Some rows pick their colour with a Seeded made from the path.
 */
import { Seeded } from '../records/seeded.ts'
import { bodyOutline, bodyTypePicture, drawBodyTest } from './bodyTests.ts'
import {
  backdrop,
  banner,
  type Banner,
  heading,
  poster,
  TONES,
  type Tone,
  twinBanner,
} from './banners.ts'
import { gateCode } from './gateCodes.ts'
import { iconFor } from './iconWords.ts'
import { blankPaper, emblemSide, portraitSide } from './idCards.ts'
import {
  badge,
  coin,
  mapPin,
  medal,
  plainIcon,
  plate,
  resultMark,
  runnerMark,
  stamp,
  tileIcon,
} from './marks.ts'
import { drawPortrait } from './portraits.ts'
import { kindTag } from './kindTag.ts'
import { paleMap, routeMap } from './routeMap.ts'
import { drawScene } from './scenes.ts'
import { runner } from './figures.ts'
import { svg } from './svg.ts'

/**
 * Colours that several rows of the table share. DARK is also the fallback for an unmatched name
 * that shows no state, and BRAND the one for a name that is switched on.
 */
const BRAND = '#fa6521'
const GREY = '#8a9099'
const DARK = '#3a4252'
const GREEN = '#1fa56b'
const RED = '#e0443f'

/**
 * Called twice: the table stores scene('sea') while it is built, and the returned function draws
 * once a path arrives. Each drawing makes its own Seeded from the path, so pictures share no
 * generator. The parameter type is taken from drawScene, so a scene name it does not know fails
 * the type check.
 */
const scene = (name: Parameters<typeof drawScene>[0]) => (path: string) =>
  drawScene(name, new Seeded(path))

/**
 * The order of the keys in TONES matters here, because member cards, index cards and level badges
 * choose a tone by its position in this list. Moving a tone in TONES therefore recolours them. The
 * rows that use "% 8" also count on at least eight tones.
 */
const TONE_NAMES = Object.keys(TONES) as Tone[]
/**
 * Gives the colours themselves, as tileIcon wants them, and not the tone's name, which banner and
 * backdrop take. The choice has no input but the path, so it is not tied to what the picture
 * shows.
 */
const toneOf = (path: string) => TONES[new Seeded(path).pick(TONE_NAMES)]

/**
 * Returns a function without parameters, so the path and groups that the table passes are ignored
 * and all names matching such a row get the same picture.
 */
const tile =
  (name: string, tone: Tone): (() => string) =>
  () =>
    tileIcon(name, TONES[tone])

/** What the home tab's banners with words on them invite to. */
const INVITATIONS: Record<string, Banner> = {
  news_1: { title: '城市资讯', text: '身边的运动新鲜事', tone: 'teal', pose: 'walk' },
  news_2: { title: '体育资讯', text: '赛场内外，一读就懂', tone: 'blue', pose: 'kick' },
  news_3: { title: '赛事专栏', text: '每一场都有故事', tone: 'orange', pose: 'run' },
  mail: { title: '我的站内信', text: '订单、互动与反馈回复', tone: 'gold', pose: 'ride' },
  blacklist: { title: '黑名单', text: '误拉黑了？在这里取消', tone: 'slate', pose: 'tree' },
}

/** Who may settle on the platform, by the number of the picture. */
const SETTLER_ICONS: Record<string, string> = {
  1: 'building-stadium',
  2: 'user-star',
  3: 'users-group',
  4: 'users',
  5: 'school',
  6: 'building-skyscraper',
  7: 'id-badge-2',
  8: 'certificate',
  10: 'building-bank',
  11: 'building-community',
  12: 'backpack',
  13: 'chalkboard-teacher',
  14: 'id',
  17: 'walk',
}

/** The entries of the member's own tab. */
const MEMBER_MENU: Record<string, [icon: string, tone: Tone]> = {
  statistics: ['chart-bar', 'orange'],
  level: ['trophy', 'gold'],
  score: ['certificate', 'blue'],
  data: ['heart-rate-monitor', 'rose'],
  order: ['receipt', 'orange'],
  wallet: ['wallet', 'gold'],
  cards: ['ticket', 'rose'],
  face: ['face-id', 'teal'],
  settled: ['rosette-discount-check', 'blue'],
  trendyplay: ['sparkles', 'purple'],
  activity: ['flag', 'green'],
  address: ['map-pin', 'teal'],
}

/** The kinds of sites at schools, by their number. */
const SITE_ICONS: Record<string, string> = {
  1: 'run',
  2: 'ball-basketball',
  3: 'ball-football',
  4: 'ball-volleyball',
  5: 'ping-pong',
}

/** What a body test measures. */
const INDICATOR_ICONS: Record<string, string> = {
  bmi: 'scale',
  age: 'calendar-heart',
  weight: 'weight',
  fat: 'percentage',
  fat_weight: 'chart-donut',
  water: 'droplet',
  bones: 'bone',
  metabolize: 'flame',
  without_fat: 'run',
  solt: 'cube',
  muscle: 'barbell',
  protein: 'egg',
  robust: 'shield-check',
}

/** From the second to the third best score, to the worst, to the best. */
const SCORE_MARKS: [icon: string, color: string][] = [
  ['mood-smile', '#2f6fed'],
  ['mood-happy', GREEN],
  ['mood-sad', GREY],
  ['trophy', BRAND],
]

/** What a venue has for its visitors. */
const EQUIPMENT: Record<string, string> = {
  parking: 'parking',
  shower: 'droplet',
  locker: 'lock',
  wifi: 'wifi',
  water: 'bottle',
  rest: 'armchair',
}

/** How far a challenge has come. */
const CHALLENGE_SIGNS: Record<string, string> = {
  wait_upload: 'upload',
  wait_check: 'hourglass',
  on: 'flame',
  off: 'flag',
}

/** What members do with a video, in white over it. */
const VIDEO_SIGNS: Record<string, string> = {
  video_play: 'player-play',
  video_like: 'heart',
  video_comment: 'message-circle',
  video_share: 'share-3',
  rank: 'trophy',
  icon_rule: 'list-details',
  icon_score: 'award',
  'icon-join': 'flag',
  'icon-more-down': 'chevrons-down',
}

/** Pictures whose names do not tell what they show, or that are more than an icon. */
/** The signs over live pictures that their names do not give away. */
const LIVE_ICONS: Record<string, string> = {
  live_exit: 'chevron-left',
  like: 'heart-filled',
  switch: 'arrows-exchange',
  screen_ori: 'device-mobile-rotated',
  done: 'check',
  edit: 'pencil',
  portrait_new: 'device-mobile',
  landscape_new: 'device-mobile-rotated',
  switch_camera: 'camera-rotate',
  switch_camera_new: 'camera-rotate',
  camera_add2_new: 'user-plus',
  camera_add_new: 'user-plus',
  exit: 'x',
  close_live_new: 'x',
  pause_new: 'player-pause',
  play_new: 'player-play',
  error_live: 'ban',
}

/**
 * The order of the rows is part of their meaning, since the first match wins. Narrow patterns must
 * stand above wide ones: "sport-grade-guide2" above "sport-grade-guide", "vote-selected" above
 * "vote-select", "signin/coin-0" above plain "coin". Patterns without ^ match anywhere in the
 * path, so a new row low in the table may be cut off by a short one such as /login/ or /coin/. A
 * group that may be absent arrives as undefined: "school/gate-older-12.png" gives "-older" and
 * "12", "school/gate-12.png" gives undefined and "12".
 */
const PICTURES: [path: RegExp, draw: (path: string, found: RegExpExecArray) => string][] = [
  [/^school\/gate(-older)?-(\d+)\./, (_path, [, older, id]) => gateCode(id!, Boolean(older))],
  [
    /^school\/sport-(?:icon-)?(\d)\./,
    (_path, [, type]) => tileIcon(SITE_ICONS[type!] ?? 'run', TONES.green),
  ],
  [
    /order-evaluate-good-status-(\d)(-select)?/,
    (_path, [, status, chosen]) =>
      plainIcon(
        ['mood-sad', 'mood-smile', 'mood-happy'][Number(status) - 1]!,
        chosen ? BRAND : GREY,
      ),
  ],
  [/^school\/sport-def\./, tile('trees', 'green')],
  [/^indexImg\/index-icon-1\./, tile('mood-kid', 'orange')],
  [/^indexImg\/index-icon-2\./, tile('map-2', 'teal')],
  [/^indexImg\/index-icon-3\./, tile('users-group', 'blue')],
  [/^indexImg\/index-icon-5\./, tile('sparkles', 'purple')],
  [/^indexImg\/index-star-icon-1\./, tile('message-heart', 'rose')],
  [/^indexImg\/index-star-icon-2\./, tile('medal', 'gold')],
  [/^indexImg\/index-star-icon-3\./, tile('run', 'teal')],
  [/^indexImg\/index-star-icon-4\./, tile('sparkles', 'purple')],
  [
    /^indexImg\/index-img5\./,
    () =>
      banner({ title: '社区健身房', text: '下楼就能练，扫码即入场', tone: 'blue', pose: 'lift' }),
  ],
  [
    /^indexImg\/index-img6\./,
    () =>
      twinBanner(
        { title: '场馆预订', text: '找个场子动一动', tone: 'orange', pose: 'smash' },
        { title: '精品课程', text: '跟着教练练', tone: 'teal', pose: 'tree' },
      ),
  ],
  [
    /^indexImg\/index-img7\./,
    () =>
      banner({ title: '校园场地开放', text: '预约入校，畅享运动', tone: 'green', pose: 'shoot' }),
  ],
  [
    /signin-enter/,
    () => banner({ title: '每日签到', text: '运动打卡，领取翎币', tone: 'gold', pose: 'run' }),
  ],
  [
    /trendyplay-enter-bg/,
    () =>
      banner({ title: '潮玩传送', text: '和新朋友一起玩点新鲜的', tone: 'purple', pose: 'spike' }),
  ],
  [
    /trendy-banner/,
    () =>
      banner({
        title: '潮玩活动',
        text: '飞盘 · 匹克球 · 帆船',
        tone: 'purple',
        pose: 'kick',
        size: [750, 300],
      }),
  ],
  [
    /activity-head|^gym\/activity\./,
    () =>
      banner({
        title: '运动有礼',
        text: '精彩活动，等你来参加',
        tone: 'orange',
        pose: 'run',
        size: [750, 300],
      }),
  ],
  [
    /activity_(groupbuy|rebate)/,
    (path) =>
      banner({
        title: path.includes('rebate') ? '返利活动' : '超值拼团',
        text: '一起运动更划算',
        tone: 'rose',
        pose: 'shoot',
        size: [500, 400],
      }),
  ],
  [
    /^banner\/home_(\w+)/,
    (_path, [, name]) => banner({ ...INVITATIONS[name!]!, size: [750, 340] }),
  ],
  [
    /^banner\/instructors/,
    () =>
      banner({ title: '社会体育指导员', text: '身边的免费指导', tone: 'green', pose: 'warrior' }),
  ],
  [
    /^banner\/run/,
    () => banner({ title: '全民健身跑', text: '今天也来一圈', tone: 'teal', pose: 'run' }),
  ],
  [
    /^banner\/marathon/,
    () => banner({ title: '环岛半程马拉松', text: '开始报名', tone: 'blue', pose: 'run' }),
  ],
  [
    /face-enter/,
    () => banner({ title: '人脸录入', text: '录入一次，刷脸进馆', tone: 'teal', pose: 'walk' }),
  ],
  [
    /enroll-step-live/,
    () => banner({ title: '直播报名流程', text: '三步完成报名', tone: 'blue', pose: 'ride' }),
  ],
  [
    /runner2\/\w+?(\d\d)\./,
    (_path, [, frame]) =>
      svg(260, 300, runner(Number(frame) / 16, 124, 278, 1.95, new Seeded('sport tab'))),
  ],
  [/^gov\/menu-organisation/, tile('sitemap', 'blue')],
  [/^gov\/menu-fund/, tile('wallet', 'gold')],
  [/^gov\/menu-activity/, tile('flag', 'green')],
  [/^gov\/menu-trendy/, tile('sparkles', 'purple')],
  [/^gov\/menu-vote/, tile('checkbox', 'orange')],
  [/^gov\/activity_menu_more/, () => plainIcon('dots', GREY)],
  [/^gov\/activity_type_1/, tile('trophy', 'orange')],
  [/^gov\/activity_type_2/, tile('calendar-check', 'green')],
  [/^gov\/activity_type_3/, tile('target-arrow', 'blue')],
  [/^logo\./, scene('running')],
  [/^gov\/(company-logo|gov_t1)/, tile('building-skyscraper', 'blue')],
  [/^gov\/(office-logo|gov_t2)/, tile('building-bank', 'teal')],
  [/^constitution\/class\/choose/, tile('list-check', 'orange')],
  [/^constitution\/class\/courses/, tile('calendar', 'blue')],
  [/^constitution\/class\/point/, tile('map-pin', 'green')],
  [/^constitution\/course\/venue/, tile('building-stadium', 'teal')],
  [/^constitution\/course\/face/, tile('face-id', 'purple')],
  [
    /tips\/(school|gov)/,
    (_path, [, kind]) =>
      poster({
        title: kind === 'gov' ? '邀请单位入驻' : '邀请学校入驻',
        text: '让运动融入每一天',
        tone: 'blue',
        pose: 'run',
      }),
  ],
  [
    /user-help\/help(\d)/,
    (_path, [, step]) =>
      poster({
        title: ['', '选择跑步类型', '保持定位开启', '结束后查看成绩'][Number(step)] ?? '跑步帮助',
        text: `第 ${step} 步`,
        tone: 'teal',
        pose: 'run',
      }),
  ],
  [
    /tmp-rule\/(\d)/,
    (_path, [, number]) =>
      banner({
        title: `活动规则 ${number}`,
        text: '以活动页面说明为准',
        tone: 'gold',
        pose: 'run',
      }),
  ],
  [/settled_upload|settled\/upload|school\/license/, () => blankPaper()],
  [/settled-idcard-02|school\/idcard-01/, () => portraitSide()],
  [/settled-idcard-01|school\/idcard-02/, () => emblemSide()],
  [/guide-img-left/, tile('map-pin', 'blue')],
  [/guide-img-right/, tile('phone', 'orange')],
  [
    /^packageE\/settled\/(\d+)/,
    (path, [, kind]) => tileIcon(SETTLER_ICONS[kind!] ?? 'building', toneOf(path)),
  ],
  [
    /^user\/(?:block|menu)_(\w+)/,
    (_path, [, name]) => {
      // The group runs to the first character that is not a letter, digit or underscore:
      // "user/menu_wallet.png" gives "wallet", hence the wallet icon in gold. An underscore
      // belongs to the name, so "menu_order_2" looks for "order_2", finds nothing and gets the
      // grey-toned default pair instead of failing on unpacking.
      const [picture, tone] = MEMBER_MENU[name!] ?? ['photo', 'slate']
      return tileIcon(picture, TONES[tone])
    },
  ],
  [
    /^badge\/([\w-]+)-(\w+)\./,
    (_path, [, name, tone]) => badge(name!, TONES[tone as Tone] ?? TONES.orange),
  ],
  [/^live\/(\w+)\./, (path, [, name]) => plainIcon(LIVE_ICONS[name!] ?? iconFor(path), '#fff')],
  [/^vote-selected/, () => plainIcon('circle-check', BRAND, true)],
  [/^vote-select/, () => plainIcon('circle', GREY)],
  [/^gov\/fund_on/, () => plainIcon('eye', '#fff')],
  [/^gov\/fund_off/, () => plainIcon('eye-off', '#fff')],
  [/^user\/unread/, () => plainIcon('eye', DARK)],
  [/guide-icon-1/, () => plainIcon('clock', DARK)],
  [/guide-icon-2/, () => plainIcon('map-pin', DARK)],
  [/^equipment\/(\w+)/, (_path, [, name]) => plainIcon(EQUIPMENT[name!] ?? 'barbell', DARK)],
  [/^gym\/venue-detail-member/, tile('message-circle', 'orange')],
  [/^gym\/venue-guide/, tile('map-pin', 'blue')],
  [/^gym\/venue-detail-equipment/, tile('barbell', 'green')],
  [/^gym\/venue-detail-treadmill/, tile('treadmill', 'teal')],
  [/^gym\/venue-detail-ranking/, tile('trophy', 'gold')],
  [/^gym\/venue-detail-coupon/, tile('discount', 'orange')],
  [/^gym\/icon_welfare/, () => plainIcon('gift', '#ffffff')],
  [/^gym\/img-04\./, () => plainIcon('clipboard-list', DARK)],
  [/^gym\/img-05\./, () => plainIcon('id-badge-2', DARK)],
  [/^gym\/img-06\./, () => plainIcon('headset', DARK)],
  [/^user\/2\./, () => plainIcon('truck-delivery', BRAND)],
  [/constitution\/permission\//, () => backdrop('slate', 360, 640)],
  [/constitution\/km\/(\d+)/, (_path, [, kilometre]) => plate(kilometre!, BRAND)],
  [/online-match\/run\/route/, routeMap],
  [/^index\/type-(\d)/, (_path, [, kind]) => kindTag(Number(kind))],
  [/constitution\/start_icon/, () => plate('起', GREEN)],
  [/constitution\/end_icon/, () => plate('终', RED)],
  [/check_point_passed\/(\d+)/, (_path, [, number]) => plate(number!, GREEN)],
  [/check_point_unpass\/(\d+)/, (_path, [, number]) => plate(number!, GREY)],
  [/user_location_round/, runnerMark],
  [/^venue-map-icon/, () => mapPin(BRAND)],
  [/^help\/\d|^constitution\/(run\/type|activity)_/, drawTile],
  [/^gov\/type_|^sport\/|sport-icon|sport-def|^sportfiles|tips\/tip/, drawTile],
  [/community-gym-bg-map/, paleMap],
  [/^lottery\/ground/, () => backdrop('blue', 750, 900)],
  [/ranking-bg-(\d)/, (_path, [, place]) => backdrop(rankTone(Number(place)), 702, 140)],
  [/member-card-(\d)/, (_path, [, kind]) => backdrop(TONE_NAMES[Number(kind) % 8]!, 690, 260)],
  [/index\/card-(\d+)/, (_path, [, kind]) => backdrop(TONE_NAMES[Number(kind) % 8]!, 400, 240)],
  [/school_info|school\/card|packageB\/card|welfare_def|coin-bg|grade-bg/, drawBackdrop],
  [/run_action_bg|run\/.*bg|teen-club-background/, () => backdrop('slate', 750, 400)],
  [/^background|toppicbg|signin-img|login/, scene('sea')],
  [/^course-banner/, scene('stadium')],
  [/applet\/applet|vote-phone/, scene('city')],
  [/sport-grade-guide2/, () => plainIcon('chevron-down', GREY)],
  [
    /sport-grade-guide/,
    () =>
      banner({
        title: '逐级点亮',
        text: '每一公里都算数',
        tone: 'gold',
        pose: 'run',
      }),
  ],
  [/nodata|empty/, () => resultMark('mood-empty', GREY)],
  [/^mall\/shop\./, tile('shopping-bag', 'orange')],
  [/^mall\/sold-out/, () => stamp('已售罄', '#ffffff')],
  [/soldout/, () => stamp('已抢光', '#ffffff')],
  [/coupon-use/, () => stamp('已使用', GREY)],
  [/coupon-expire/, () => stamp('已过期', GREY)],
  [/lose-efficacy/, () => stamp('已失效', GREY)],
  [/lottery_get/, () => stamp('已获得', BRAND)],
  [/(?:rank|prize)_([123])\./, (_path, [, place]) => medal(Number(place))],
  [/sportlevel-(\d)-(\d)-([01])/, (_path, [, tier, , achieved]) => levelBadge(tier!, achieved!)],
  [/signin\/coin-0/, () => coin(true)],
  [/coin/, () => coin()],
  [/title-sign/, () => heading('每日签到')],
  [/title-task-1/, () => heading('每日任务')],
  [/title-task-2/, () => heading('更多任务')],
  [/waiting/, () => resultMark('hourglass', BRAND)],
  [/settled-complete\./, () => resultMark('clipboard-list', BRAND)],
  [/fail|auth-X/, () => resultMark('x', RED)],
  [/success|suc\.|auth-Y|settled-complete-1|signin-icon/, () => resultMark('check', GREEN)],
  [/lottery_pointer/, () => resultMark('gift', RED)],
  [/collection-fill/, () => plainIcon('star', '#e8a11c', true)],
  [/medical\/icon-05/, () => plainIcon('caret-down', DARK, true)],
  [/^tj\/report-fixed/, () => plainIcon('clipboard-list', DARK)],
  [/^ai\/test\/([\w-]+)/, (_path, [, name]) => drawBodyTest(name!)],
  [/^ai\/tcbg\/body\./, bodyOutline],
  [/^ai\/tcbg\/body_(\d_\d)/, (_path, [, type]) => bodyTypePicture(type!)],
  [
    /^ai\/icon_blance_score(\d)/,
    (_path, [, score]) => resultMark(...SCORE_MARKS[Number(score) - 1]!),
  ],
  [/^ai\/add_face_bg/, () => resultMark('face-id', BRAND)],
  [/^ai\/update_face_bg/, () => resultMark('user-check', GREEN)],
  [
    /^report\/report_(\w+)/,
    (path, [, name]) => tileIcon(INDICATOR_ICONS[name!] ?? 'heartbeat', toneOf(path)),
  ],
  [/^tj\/inquiry|^ai\/tcbg\/report/, drawTile],
  [
    /^tj\/\w+_(normal|error)\./,
    (_path, [, look]) => plainIcon('stretching', look === 'error' ? RED : GREEN),
  ],
  [/^tj\/shape-/, () => plainIcon('man', '#a9c3dd', true)],
  [/spread-body/, () => plainIcon('man', '#a9c3dd', true)],
  [/default-avatar|detault-avatar/, () => plainIcon('user', '#a9c3dd', true)],
  [/default-logo|storeManager/, (path) => drawPortrait(path, 0)],
  [/^trendy\/info-sex-1/, () => plainIcon('gender-male', '#2f6fed')],
  [/^trendy\/info-sex/, () => plainIcon('gender-female', RED)],
  [/^trendy\/info-consult/, () => plainIcon('headset', DARK)],
  [/^trendy\/trendy-add/, () => plainIcon('pencil', '#ffffff')],
  [/^challenge\/icon_my_challenge/, tile('user-star', 'orange')],
  [
    /^challenge\/icon_(wait_upload|wait_check|on|off)\./,
    (_path, [, state]) => plainIcon(CHALLENGE_SIGNS[state!]!, '#ffffff'),
  ],
  [/^challenge\/video_like_on/, () => plainIcon('heart', RED, true)],
  [
    /^challenge\/(video_(?:play|like|comment|share)|rank|icon_(?:rule|score)|icon-(?:join|more-down))\./,
    (_path, [, name]) => plainIcon(VIDEO_SIGNS[name!]!, '#ffffff', name === 'video_play'),
  ],
  [/^challenge\/re\./, () => plainIcon('refresh', DARK)],
  [/^challenge\/id_front/, () => portraitSide()],
  [/^challenge\/id_back/, () => emblemSide()],
  [/^trendy\/video|^s-video-play/, () => plainIcon('player-play', '#ffffff', true)],
  [/^social\/site-working/, () => plainIcon('map-pin', GREEN, true)],
  [/^social\/site-resting/, () => plainIcon('map-pin', GREY, true)],
  [/^matching\/girl/, (path) => drawPortrait(path, 2)],
  [/^matching\/boy/, (path) => drawPortrait(path, 1)],
  [/vip_tag/, () => plainIcon('crown', '#e8a11c', true)],
]

/**
 * Has to stay a function declaration: the table above names it directly while the module loads,
 * and only a hoisted function exists by then. A const arrow in this place would throw at import.
 * rankTone and levelBadge can be consts below the table because its rows call them only when a
 * picture is drawn.
 */
function drawTile(path: string) {
  // The icon is sought in the lower-case path, but the tone comes from the path as written, so two
  // spellings that differ in case may differ in colour.
  return tileIcon(iconFor(path.toLowerCase()), toneOf(path))
}

/**
 * Hoisted for the same reason as drawTile. It hands over a tone's name and no size, so the
 * measures are left to backdrop, unlike the rows that give their own.
 */
function drawBackdrop(path: string) {
  return backdrop(new Seeded(path).pick(TONE_NAMES))
}

/**
 * The number in the name is used as a position from 0: "ranking-bg-0" is gold, 1 slate, 2 orange.
 * Position 3 is left undefined on purpose of the lookup, so ?? turns it blue, as it does for 5 to
 * 9, which lie past the end of the list.
 */
const rankTone = (place: number): Tone =>
  (['gold', 'slate', 'orange', undefined, 'blue'] as const)[place] ?? 'blue'

/**
 * Takes the first and third number of the name; the table skips the second. "sportlevel-2-3-1" has
 * tier "2" and achieved "1", so it gets the third tone of TONE_NAMES, while "sportlevel-2-3-0"
 * gets the pale grey pair whatever its tier. The tier is a position that is not wrapped round, so
 * it must be smaller than the number of tones.
 */
const levelBadge = (tier: string, achieved: string) =>
  tileIcon('award', achieved === '1' ? TONES[TONE_NAMES[Number(tier)]!] : ['#dfe3e8', '#c2c8d0'])

/** Draws a picture of the app by its name. */
export function drawAppPicture(path: string): string {
  // Patterns that begin with ^ expect a path without a leading slash; pictureService cuts it off
  // before it calls this function.
  for (const [pattern, draw] of PICTURES) {
    // The patterns are shared by all calls, which works because none has the g flag: with it, exec
    // would remember where the last match ended and could miss the next path. They also heed case,
    // so "Coin.png" passes the /coin/ row by and is judged by its words below.
    const found = pattern.exec(path)
    if (found) return draw(path, found)
  }
  // The word tests below are written in lower case, so "homeActive.png" has to become
  // "homeactive.png" before "active" can be found as a state and before iconFor looks for its
  // words.
  const name = path.toLowerCase()
  // Tested apart from isOn, because one name can satisfy both: "noelect.png" contains "noelect"
  // and also "elect.". The colour below settles such a case.
  const isOff = /_off|round_off|noelect|select-0|weidianzan/.test(name)
  // The boundary after "on" accepts "tab_on.png" but neither "tab_one.png" nor "tab_on_2.png",
  // where a letter or an underscore follows. "selected" does not count when a hyphen follows, so
  // "selected-bg.png" shows no state. The slash before "dianzan" keeps "weidianzan", an off word
  // above, from counting as on.
  const isOn = /[-_]on\b|active|selected(?!-)|select-1|elect\.|choose|xuanze|\/dianzan/.test(name)
  // White concerns the colour alone. The name keeps its on or off state, which still has a say in
  // the icon and in the last argument below.
  const isWhite = /fff|white|^challenge\/video|run-detail-(back|share)/.test(name)
  // The order of the tests decides between rival words: white beats off, and off beats on.
  // "close_off_white.png" is therefore white, and "noelect.png" pale grey although it also counts
  // as on.
  const color = isWhite ? '#ffffff' : isOff ? '#c3c8d0' : isOn ? BRAND : DARK
  // An off name that speaks of choosing gets a bare circle, the sign of an unticked option:
  // "select-0.png" becomes a pale circle. "heart_off.png" is off too but has none of the three
  // words, so it keeps the icon that iconFor finds and only turns pale. The last argument is the
  // one that the table sets to true for marks such as the chosen vote.
  return plainIcon(isOff && /round|elect|select/.test(name) ? 'circle' : iconFor(name), color, isOn)
}
