import { appId } from './appId.ts'
import type { Settings } from './Settings.ts'

/** The sandbox listens on the port after the app's own. */
function sandboxAddress() {
  if (import.meta.env?.VITE_SANDBOX) return import.meta.env.VITE_SANDBOX as string
  const { hostname = '127.0.0.1', port = '' } = globalThis.location ?? {}
  return `http://${hostname}:${port ? Number(port) + 1 : 5174}`
}

const sandbox = sandboxAddress()

const settings: Settings = {
  environment: 'local',
  host: `${sandbox}/main/api`,
  developmentHost: 'https://development.invalid/api',
  govHost: `${sandbox}/gov`,
  imHost: `${sandbox.replace('http', 'ws')}/chat/ws`,
  imApi: `${sandbox}/chat/api`,
  baseHost: `${sandbox}/new`,
  wwwHost: `${sandbox}/www`,
  DEBUG: true,
  qiniuImgHost: `${sandbox}/files`,
  qiniuHost: `${sandbox}/upload`,
  loginBackgroundImage: `${sandbox}/files/login-background.gif`,
  passwordResetImage: `${sandbox}/files/login-background-reset.jpg`,
  website: `${sandbox}/pictures`,
  m_appid: '100000000001',
  appId,
  pushService: false,
  errorWebhook: `${sandbox}/webhook/errors`,
  cityZone: '+08:00',
  defaultCityCode: '330900',
  defaultCityName: '澄屿',
  homeProvince: '浙江',
  defaultPoint: { lat: 29.98529, lng: 122.20778 },
  fallbackPosition: { lat: 30.01602, lng: 122.10687 },
  defaultRegion: { province_code: '330000', city_code: '330900', district_code: '330902' },
  weatherUrl: `${sandbox}/weather`,
  mapGeocoder: { url: `${sandbox}/map/geocoder`, key: 'sandbox' },
  mapReverseGeocoder: { url: `${sandbox}/map/reverse`, key: 'sandbox' },
  mapTiles: `${sandbox}/map/tiles/{z}/{x}/{y}.svg`,
  mapSource: '© 澄屿测绘',
  speech: {
    tokenUrl: `${sandbox}/speech/oauth/2.0/token`,
    url: `${sandbox}/speech/text2audio`,
    clientId: 'sandbox',
    clientSecret: 'sandbox',
  },
  trustedMiniProgramIds: ['100000000101', '100000000102'],
  coachOfficeProgramId: '100000000197',
  instructorOfficeProgramId: '100000000198',
  clubOfficeProgramId: '100000000199',
  schoolOffice: `${sandbox}/documents/office`,
  studentCertificationPicture: `${sandbox}/pictures/packageE/settled/14.png`,
  messengerMiniProgramId: 'mp-sandbox',
  customerService: { enterpriseId: 'sandbox00000000000', link: `${sandbox}/www/service` },
  servicePhone: '400-000-0000',
  postureCentre: {
    name: '澄屿市青少年脊柱健康中心',
    address: '澄屿市临港区海天大道 618 号，乘 6 路、21 路公交车到体育中心站下车',
    phones: ['0580-0000001', '0580-0000002'],
    standard: `${sandbox}/documents/posture-standard.pdf`,
  },
  platformPictures: {
    miniPrograms: `${sandbox}/files/seed/photo/running-51.jpg`,
    devices: `${sandbox}/files/seed/photo/gym-52.jpg`,
  },
  mallPictures: {
    shop: `${sandbox}/pictures/mall/shop.png`,
    soldOut: `${sandbox}/pictures/mall/sold-out.png`,
  },
  serviceSitePictures: {
    working: `${sandbox}/pictures/social/site-working.png`,
    resting: `${sandbox}/pictures/social/site-resting.png`,
    locate: `${sandbox}/pictures/constitution/run/action_location.png`,
  },
  matchingPictures: {
    woman: `${sandbox}/pictures/matching/girl.png`,
    man: `${sandbox}/pictures/matching/boy.png`,
    superMember: `${sandbox}/pictures/user/vip_tag.png`,
  },
  officialSite: `${sandbox}/www`,
  legalSite: `${sandbox}/legal`,
  disclaimerVenue: 389,
  liveRelays: [],
  livePlayer: `${sandbox}/live/index.html`,
  liveSports: `${sandbox}/live-sports`,
  shareSite: { productionHost: 'production.invalid', url: 'https://production.invalid/wap' },
  courseBanner: `${sandbox}/pictures/course-banner.png`,
  newsPicture: `${sandbox}/pictures/news-default.png`,
  sharePicture: `${sandbox}/pictures/share-logo.png`,
  appPoster: {
    background: `${sandbox}/pictures/background-poster.jpg`,
    logo: `${sandbox}/pictures/newlogo.png`,
  },
  sandbox,
  downloadUrlAndroid: `${sandbox}/www/download/android`,
  downloadUrlIOS: `${sandbox}/www/download/ios`,
}

export default settings
