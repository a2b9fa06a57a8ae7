import { reactive } from 'vue'
import { request } from '@/common/request'
import { requireLoginHere } from '@/common/tool/navigate'
import { pickPictures } from '@/runtime/camera/media'
import { smallCopy } from '@/runtime/camera/pictures'
import { dropFile } from '@/runtime/files'
import { showToast } from '@/runtime/prompts'

const MEGABYTE = 1_048_576

/** Pictures from this size on are left out, in bytes. */
export const USUAL_LIMIT = 20 * MEGABYTE

/** A tile's width on a fine screen. */
const TILE_WIDTH = 400

/** The small copies that are being made: a large photo takes much memory, so they come one by one. */
let copying = Promise.resolve()

export interface ListedPicture {
  readonly id: number
  /** What is shown: the picture on the phone, or its address. */
  readonly shown: string
  /** What its tile shows: a small copy of a picture on the phone; empty until that is made. */
  tile: string
  /** Where it is stored; empty until then. */
  address: string
  state: 'uploading' | 'failed' | 'stored'
}

export interface PictureList {
  items: ListedPicture[]
  readonly most: number
  /** The addresses of the stored pictures, in the order of the tiles. */
  readonly addresses: string[]
  /** Which pictures these are, stored or not: by them a submission is known again. */
  readonly ids: number[]
  /** At least one picture is on its way. */
  readonly uploading: boolean
  /** Lets the member pick from the album and uploads what they picked; a visitor logs in first. */
  add(): Promise<void>
  retry(picture: ListedPicture): Promise<void>
  remove(picture: ListedPicture): void
  /** Starts with pictures that are stored already. */
  fill(addresses?: string[]): void
  /** Waits for the uploads; resolves all addresses, or rejects with what the member has to do. */
  allStored(): Promise<string[]>
}

/**
 * Makes the pictures of a form for the `data` of a page; `PictureTiles` shows them.
 *
 *     data: () => ({ pictures: pictureList({ most: 9 }), sending: submitGuard() }),
 *     submit() { return this.sending.run(async () => send({ imgs: await this.pictures.allStored() }), showFailure) }
 */
export function pictureList({ most = 9, limit = USUAL_LIMIT } = {}): PictureList {
  let lastId = 0
  const running = new Set<Promise<void>>()

  const list: PictureList = reactive({
    items: [] as ListedPicture[],
    most,
    get addresses(): string[] {
      return list.items.flatMap(({ address }) => address || [])
    },
    get ids(): number[] {
      return list.items.map(({ id }) => id)
    },
    get uploading(): boolean {
      return list.items.some(({ state }) => state === 'uploading')
    },

    async add() {
      if (!requireLoginHere()) return
      const count = most - list.items.length
      if (count < 1) return void showToast(`最多能上传${most}张图片`, 'none', 3000)
      const picked = await pickPictures({ count, sources: ['album'] }).catch(() => [])
      const fitting = picked.filter(({ size }) => size < limit)
      for (const file of picked) if (!fitting.includes(file)) dropFile(file.path)
      if (fitting.length < picked.length) {
        const most = Math.floor(limit / MEGABYTE)
        void showToast(`图片超出${most}MB大小 已跳过上传`, 'none', 3000)
      }
      const first = list.items.length
      list.items.push(
        ...fitting.slice(0, Math.max(0, most - first)).map(({ path }) => ({
          id: ++lastId,
          shown: path,
          tile: '',
          address: '',
          state: 'uploading' as const,
        })),
      )
      const added = list.items.slice(first)
      for (const picture of added) copying = copying.then(() => copyForTile(picture))
      await Promise.all(added.map(store))
    },
    retry: store,
    remove(picture: ListedPicture) {
      list.items = list.items.filter(({ id }) => id !== picture.id)
      if (picture.shown.startsWith('blob:')) dropFile(picture.shown)
    },
    fill(addresses: string[] = []) {
      list.items = addresses.map((address) => ({
        id: ++lastId,
        shown: address,
        tile: address,
        address,
        state: 'stored',
      }))
    },

    async allStored() {
      while (running.size) await Promise.all(running)
      if (list.items.some(({ state }) => state === 'failed'))
        throw '有图片上传失败，请重试或删除后再提交'
      return list.addresses
    },
  })

  function store(picture: ListedPicture): Promise<void> {
    picture.state = 'uploading'
    const upload = request.uploadImage(picture.shown).then(([stored, address]) => {
      picture.state = stored ? 'stored' : 'failed'
      if (stored) picture.address = address
      running.delete(upload)
    })
    running.add(upload)
    return upload
  }

  return list
}

async function copyForTile(picture: ListedPicture): Promise<void> {
  picture.tile = await smallCopy(picture.shown, TILE_WIDTH).catch(() => picture.shown)
}
