import settings from '@settings'
import { ApiCaller } from '@/common/ApiCaller'
import { api } from '@/common/api'
import { config } from '@/common/config'
import { saveFile } from '@/runtime/files'
import { downloadFile } from '@/runtime/http'
import { storage } from '@/runtime/storage'

const isSet = (key: string) => Boolean(storage.get(key))

/**
 * Loads what pages expect to find stored; what fails stays as it was until the next launch. A member who
 * leaves the account takes all of it along.
 */
export function keepFirstData(): void {
  loadFirstData()
  storage.onClear(loadFirstData)
}

function loadFirstData(): void {
  if (!isSet('curCityCode')) storage.set('curCityCode', Number(settings.defaultCityCode))
  for (const load of [loadSettings, loadRegions, cacheLoginBackground, reportCity]) {
    // An answer is dropped when the member changes meanwhile; the second one is not.
    load()
      .catch(load)
      .catch((error: unknown) => console.log('启动数据未加载', error))
  }
}

async function loadSettings(): Promise<void> {
  const { data } = await ApiCaller.httpGet<{ sport_list: unknown }>(config.appInit, {}, false)
  storage.set('sportList', data.sport_list)
}

async function loadRegions(): Promise<void> {
  const regions = await api.get(`${config.newHost}/v1/common/region/treeList`)
  // The services come after the first screen.
  const { DataService } = await import('@/service/DataService')
  DataService.keepRegions(regions)
}

/** Keeps the login page's picture on the phone. */
async function cacheLoginBackground(): Promise<void> {
  if (isSet('login_pic_local')) return
  const { statusCode, tempFilePath } = await downloadFile({ url: config.loginBackgroundImage })
  if (statusCode === 200) storage.set('login_pic_local', await saveFile(tempFilePath))
}

/** Tells the back end in which city the member was last seen. */
async function reportCity(): Promise<void> {
  const code = storage.get('locationCityCode')
  if (code) await api.post(`${config.newHost}/v1/member/belong`, { city_code: code })
}
