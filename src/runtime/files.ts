/** Names of the files that the app holds while it runs, by the local path that pages know them by. */
const names = new Map<string, string>()

/** Gives a file a local path that works for showing, uploading and reading it. */
export function keepFile(file: File): string {
  const path = URL.createObjectURL(file)
  names.set(path, file.name)
  return path
}

/** Gives a small file a path that still works after a restart: the path holds the content itself. */
export async function saveFile(path: string): Promise<string> {
  return readAsDataUrl(await readFile(path))
}

/** Reads a local path or an address; rejects when nothing is there. */
export async function readFile(path: string): Promise<File> {
  const response = await fetch(path)
  if (!response.ok) throw new Error(`读取文件失败（${response.status}）`)
  const content = await response.blob()
  return new File([content], names.get(path) ?? fileNameIn(path), { type: content.type })
}

export function readAsDataUrl(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })
}

export const isKept = (path: string) => names.has(path)

/** Lets go of a file that no page needs any more. */
export function dropFile(path: string): void {
  names.delete(path)
  URL.revokeObjectURL(path)
}

/** The file name in an address; other paths have none. */
export function fileNameIn(path: string): string {
  if (/^(data|blob):/.test(path)) return 'file'
  return path.split(/[?#]/)[0].split('/').pop() || 'file'
}
