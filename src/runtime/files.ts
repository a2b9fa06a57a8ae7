/** Files that the app holds while it runs, by the local path that pages know them by. */
const names = new Map<string, string>()

/** Gives a file a local path that works for showing, uploading and reading it. */
export function keepFile(file: File): string {
  const path = URL.createObjectURL(file)
  names.set(path, file.name)
  return path
}

export async function readFile(path: string): Promise<File> {
  const content = await (await fetch(path)).blob()
  const name = names.get(path) ?? path.split('/').pop() ?? 'file'
  return new File([content], name, { type: content.type })
}

/** Lets go of a file that no page needs any more. */
export function dropFile(path: string): void {
  names.delete(path)
  URL.revokeObjectURL(path)
}
