import { splitAddress } from '@/values/addressParts'
import { openPage } from '@/runtime/pages'
import { DataService, type RegionNode } from './DataService'
import { ServiceBase } from './ServiceBase'
import { UniAppService } from './UniAppService'

interface RegionNames {
  province?: string
  city?: string
  district?: string
}

interface AddressRecord extends RegionNames {
  province_code?: string | number
  city_code?: string | number
  district_code?: string | number
}

interface Sport {
  id: number
  name: string
  icon?: string
}

interface Banner {
  url?: string
  title?: string
  url_param?: string
  param?: string
}

const HOME_CODE = 'zqUserHome:'
const units = { days: '天', hours: '小时', minutes: '分钟', seconds: '秒' } as const

const child = (nodes: RegionNode[] | undefined, name?: string) =>
  nodes?.find(({ label }) => label === name)

/** Region codes, sports, banners and scanned member codes: helpers that belong to no domain. */
class CommonServiceClass extends ServiceBase {
  private tree?: RegionNode[]

  constructor() {
    super()
    void this.DealAreaCode().catch(() => {})
  }

  /** The region tree; looked up in the store again as long as it is absent. */
  get AreaCodeData(): RegionNode[] | undefined {
    this.tree ??= DataService.Region ?? undefined
    return this.tree
  }

  async DealAreaCode(): Promise<void> {
    if (this.AreaCodeData) return
    await this.Wrapper.$delay(100)
    this.tree = await DataService.RegionList()
  }

  GetProvinceCode(province?: string) {
    return child(this.AreaCodeData, province)?.value ?? ''
  }

  GetCityCode(province?: string, city?: string) {
    return child(child(this.AreaCodeData, province)?.children, city)?.value ?? ''
  }

  GetDistrictCode(province?: string, city?: string, district?: string) {
    return child(this.GetAreaList(province, city), district)?.value ?? ''
  }

  /** The districts of a city. */
  GetAreaList(province?: string, city?: string): RegionNode[] {
    return child(child(this.AreaCodeData, province)?.children, city)?.children ?? []
  }

  /** Adds the codes to an address's names; a text is split into them first. */
  ParseAddressCode(address?: RegionNames | string): AddressRecord {
    if (!address) return {}
    const record: AddressRecord = typeof address === 'string' ? splitAddress(address) : address
    const { province, city, district } = record
    if (typeof address === 'string' && !province) return {}
    return Object.assign(record, {
      province_code: this.GetProvinceCode(province),
      city_code: this.GetCityCode(province, city),
      district_code: this.GetDistrictCode(province, city, district),
    })
  }

  SportMap(): Record<string, Sport[]> | null {
    return this.Wrapper.$getContent('sportList')
  }

  SportMapByName(name: string): Sport[] | undefined {
    return this.SportMap()?.[name]
  }

  GetSportInfo(id: number | string): Sport | undefined {
    const known = this.Wrapper.$getContent<Record<string, Sport>>('sportMapKey')?.[id]
    const lists = this.SportMap()
    if (known || !lists) return known
    const sports = Object.values(lists).flat()
    const index = Object.fromEntries(
      sports.map(({ icon, ...sport }) => [sport.id, icon ? { ...sport, icon } : sport]),
    )
    this.Wrapper.$setContent('sportMapKey', index, true)
    return index[id]
  }

  /** The full address of a picture; a bare path lies in the upload folder. */
  GetBackgroundImageFullUrl(path = ''): string {
    if (!path || path.includes('data:image/')) return path
    const address = path.replace(/&amp;/gi, '&')
    if (this.Wrapper.$isURL(path)) return address
    if (path.startsWith('//')) return `http:${address}`
    return `${this.Wrapper.Cfg.host.split('/api')[0]}/upload/${address}`
  }

  /** How long it is until a moment given in Unix seconds. */
  CalcTimeInfo(moment: number) {
    const left = moment * 1000 - Date.now()
    const whole = (length: number) => Math.trunc(left / length)
    const parts = {
      days: whole(86_400_000),
      hours: whole(3_600_000) % 24,
      minutes: whole(60_000) % 60,
      seconds: whole(1000) % 60,
    }
    const text = (unit: keyof typeof units) => (parts[unit] > 0 ? parts[unit] + units[unit] : '')
    return {
      ...parts,
      daysDesc: text('days'),
      hoursDesc: text('hours'),
      minutesDesc: text('minutes'),
      secondsDesc: text('seconds'),
    }
  }

  /** Opens what a banner names: an outside address in the web page, else a page of the app. */
  ProcessSwiperClick({ url, title, url_param, param }: Banner): void {
    if (!url) return
    if (!this.Wrapper.$isURL(url)) return void openPage(url).catch(console.log)
    const query = this.Wrapper.parseUrlQueryString(url_param || param || '')
    this.Wrapper.$toPage('WebView', { url, ...query, ...(title && { title }) })
  }

  /** Scans a member's code and opens their page. */
  async DealQRCode(): Promise<void> {
    const [scanned, text] = await UniAppService.ScanningQRCode()
    if (!scanned || text.includes('zqActivitySign:') || !text.includes(HOME_CODE)) return
    this.Wrapper.$toPage('Personal', { id: text.split(HOME_CODE)[1] })
  }

  GetWeatherInfo() {
    return this.FindOne(this.ApiInfo.Base.Weather)
  }

  /** A new login starts without the answers kept for the member before. */
  Login(): void {
    void this.Wrapper.$storeClearn()
  }

  LogOut(): void {
    void this.Wrapper.$storeClearn()
    this.Wrapper.$clearStorage()
  }
}

export const CommonService = new CommonServiceClass()
