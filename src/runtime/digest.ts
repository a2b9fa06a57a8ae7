import { readFile } from './files.ts'

/** Whether a downloaded file is the one that its publisher vouches for: the SHA-256 as hex digits. */
export async function matchesDigest(filePath: string, digest?: string): Promise<boolean> {
  if (!digest) return false
  const content = await (await readFile(filePath)).arrayBuffer()
  const hash = new Uint8Array(await crypto.subtle.digest('SHA-256', content))
  const text = Array.from(hash, (byte) => byte.toString(16).padStart(2, '0')).join('')
  return text === digest.toLowerCase()
}
