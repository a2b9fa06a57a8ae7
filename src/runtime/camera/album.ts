import { Media } from '@capacitor-community/media'
import { readAsDataUrl, readFile } from '../files.ts'
import { app, isPhone, platform } from '../system.ts'

/** Saves a picture or a video to the phone's photo album; a browser downloads it. */
export async function saveToAlbum(path: string): Promise<void> {
  const file = await readFile(path)
  if (!isPhone) return download(file)
  const media = { path: await readAsDataUrl(file), albumIdentifier: await ownAlbum() }
  await (file.type.startsWith('video/') ? Media.saveVideo(media) : Media.savePhoto(media))
}

/** Android keeps the media of each app in an album of its own. */
async function ownAlbum(): Promise<string | undefined> {
  if (platform !== 'android') return undefined
  const known = await findAlbum()
  if (known) return known
  await Media.createAlbum({ name: app.name })
  return findAlbum()
}

async function findAlbum(): Promise<string | undefined> {
  const [{ albums }, { path }] = await Promise.all([Media.getAlbums(), Media.getAlbumsPath()])
  const own = albums.find(
    ({ name, identifier }) => name === app.name && identifier.startsWith(path),
  )
  return own?.identifier
}

function download(file: File): void {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = file.name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}
