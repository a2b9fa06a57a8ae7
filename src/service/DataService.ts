import { storage } from '@/runtime/storage'
import { levelOptions } from './pickerOptions'
import { ServiceBase } from './ServiceBase'

/** A province, a city or a district. */
export interface RegionNode {
  label: string
  value: string | number
  children?: RegionNode[]
}

const REGION_KEY = 'ZIR_Region'

/** Gives a province and its first city at least one node on each level below, itself if need be. */
function shapeProvince(province: RegionNode): RegionNode {
  const bottom = (node: RegionNode): RegionNode => ({ ...node, children: undefined })
  const cities = province.children?.length ? province.children : [bottom(province)]
  const [first, ...others] = cities
  const districts = first.children?.length ? first.children : [bottom(first)]
  return { ...province, children: [{ ...first, children: districts }, ...others] }
}

/** Banners, home recommendations, the region tree and the referee levels. */
class DataServiceClass extends ServiceBase {
  readonly SlidesType = {
    Home: 1,
    GYM: 2,
    MotionCircle: 3,
    Teenagers: 4,
    Task: 5,
    HotRecomment: 6,
  }

  private loadingRegions?: Promise<RegionNode[] | undefined>

  /** The banners of a group. */
  async Slides(id?: number) {
    const { data } = await this.FindOne<{ data: { items: unknown[] }[] }>(
      this.ApiInfo.Base.Slides,
      { id },
    )
    return data[0]!.items
  }

  HomeRecommendHot() {
    return this.Slides(this.SlidesType.HotRecomment)
  }

  HomeRecommendVenue() {
    return this.Find(this.ApiInfo.Home.RecommentVenues)
  }

  HomeRecommendMatch() {
    return this.Find(this.ApiInfo.Home.RecommentMatchList)
  }

  /** The stored tree; null while there is none. */
  get Region(): RegionNode[] | null {
    const stored = this.Wrapper.$getContent<RegionNode[]>(REGION_KEY)
    return Array.isArray(stored) && stored.length ? stored : null
  }

  /** Keeps the tree for all who read it; what is no tree leaves the one that is there. */
  keepRegions(tree: unknown): void {
    if (!Array.isArray(tree) || !tree.length) return
    this.Wrapper.$removeContent(REGION_KEY)
    storage.set(REGION_KEY, tree)
  }

  /** The region tree; callers that come together share one request. */
  async RegionList(): Promise<RegionNode[] | undefined> {
    if (this.Region) return this.Region
    this.loadingRegions ??= this.loadRegions().finally(() => (this.loadingRegions = undefined))
    return this.loadingRegions
  }

  private async loadRegions(): Promise<RegionNode[] | undefined> {
    console.log('--------本地没有地区信息,开始获取省市区信息----------')
    const [root] = await this.FindOne<RegionNode[]>(this.ApiInfo.Home.Region)
    if (!root?.children?.length) return undefined
    const provinces = root.children.map(shapeProvince)
    this.keepRegions(provinces)
    return provinces
  }

  async LevelLists() {
    return levelOptions(await this.FindOne(this.ApiInfo.Teenagers.LevelLists))
  }
}

export const DataService = new DataServiceClass()
