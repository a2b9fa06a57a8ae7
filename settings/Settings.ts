/** What a build must know about the world outside: addresses, keys and defaults. */
export interface Settings {
  environment: 'production' | 'development' | 'local'

  /** Base address of the main API. */
  host: string
  /** Base address of the development servers' main API, known to every build. */
  developmentHost: string
  govHost: string
  imHost: string
  imApi: string
  /** Root address of the newer API; its paths follow under "/api". */
  baseHost: string
  wwwHost: string
  DEBUG: boolean

  /**
   * Public and upload address of the object store. Its uploads come from the web view, so the store must
   * allow them to the app's origins: https://localhost on Android and capacitor://localhost on iOS.
   */
  qiniuImgHost: string
  qiniuHost: string
  loginBackgroundImage: string
  passwordResetImage: string
  /** Base address of the app's own pictures. */
  website: string
  /** The app's id on the platform, 12 digits. */
  m_appid: string

  /** The id that the installed app must have. */
  appId: string
  /**
   * Whether the phone shells receive notices. Android's then needs the push account's own file, kept as
   * settings/google-services.json.
   */
  pushService: boolean

  /** Chat-bot address that receives error reports; empty: no reports. */
  errorWebhook: string

  /** How far the cities' clocks are ahead of world time: "+08:00". Without it the phone's own clock counts. */
  cityZone?: string
  defaultCityCode: string
  defaultCityName: string
  homeProvince: string
  /** Position sent while none is known. */
  defaultPoint: { lat: number; lng: number }
  /** Position stored when locating fails. */
  fallbackPosition: { lat: number; lng: number }
  /** The region that holds while the phone's own is unknown. */
  defaultRegion: { province_code: string; city_code: string; district_code: string }
  weatherUrl: string

  /**
   * Web services of the two map vendors, and the picture tiles of the map. Everybody can read the keys in
   * what is delivered: limit these accounts to this app and to a daily amount.
   */
  mapGeocoder: { url: string; key: string }
  mapReverseGeocoder: { url: string; key: string }
  mapTiles: string
  /** Whom the map's licence names in its corner. */
  mapSource: string

  /**
   * The service that turns texts into speech, and the app's account there. Its secret, too, can be read in
   * what is delivered: limit the account to this app, to speech and to a daily amount.
   */
  speech: { tokenUrl: string; url: string; clientId: string; clientSecret: string }

  /** The platform's own mini-programs, whose events are answered. */
  trustedMiniProgramIds: string[]
  /** The mini-programs in which coaches, social instructors and clubs do their work. */
  coachOfficeProgramId: string
  instructorOfficeProgramId: string
  clubOfficeProgramId: string
  /** Where schools that open their grounds manage them. */
  schoolOffice: string
  /** The sign of the students' certification. */
  studentCertificationPicture: string
  /** The platform's mini-program at the messenger. */
  messengerMiniProgramId: string
  /** The messenger's customer-service account. */
  customerService: { enterpriseId: string; link: string }
  /** The number of the platform's customer service. */
  servicePhone: string
  /** Where students' postures are examined, and the published standard of the test, a PDF. */
  postureCentre: { name: string; address: string; phones: string[]; standard: string }
  /** What stands on the cards of the platform's mini-programs and devices. */
  platformPictures: { miniPrograms: string; devices: string }
  /** The sign of the mall's own shop, and the mark over goods that are sold out. */
  mallPictures: { shop: string; soldOut: string }
  /** The marks of service sites on the map: where an instructor is on duty, and where none is. */
  serviceSitePictures: { working: string; resting: string; locate: string }
  matchingPictures: { woman: string; man: string; superMember: string }

  officialSite: string
  /** Where the agreements and the other legal documents stand. */
  legalSite: string
  /** The venue that sells tickets only to those who accept the disclaimer. */
  disclaimerVenue: number
  /** What leads a live picture between phones in different networks; without them it finds only near ones. */
  liveRelays: { urls: string; username?: string; credential?: string }[]
  /** The web page that plays live broadcasts. */
  livePlayer: string
  /** The service that broadcasts sports events. */
  liveSports: string
  /** The site that shared links lead to when the main API is the one of production. */
  shareSite: { productionHost: string; url: string }
  /** The picture above the lists of courses and tickets. */
  courseBanner: string
  /** The picture of news that have none of their own. */
  newsPicture: string
  /** The picture of shared links that have none of their own. */
  sharePicture: string
  /** The pictures on the poster that advertises the app. */
  appPoster: { background: string; logo: string }

  /**
   * Root address of the sandbox, which also plays the messenger and the payment providers. Builds
   * without it have no stand-ins.
   */
  sandbox?: string

  downloadUrlAndroid: string
  downloadUrlIOS: string
}
