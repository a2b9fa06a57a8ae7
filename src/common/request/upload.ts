import { config } from '@/common/config'
import { storedToken } from '@/common/login'
import { mergeHeaders, uploadFile, type HttpResponse, type HttpUpload } from '@/runtime/http'
import { platform } from '@/runtime/system'
import { isOwnAddress } from './addresses'
import { tellOutcome, type OutcomeHandlers } from './outcome'
import type { RawResponse, RequestOptions } from './types'

/** [true, the stored file's address] or [false, what went wrong]; uploads never reject. */
export type UploadResult = [ok: true, address: string] | [ok: false, reason: unknown]

export interface StoreOptions {
  filePath: string
  fileType: 'image' | 'video' | 'audio' | 'file'
  /** The file's part name. */
  name?: string
}

/** Puts a local file into the object store, which takes an upload token in place of the login. */
export async function storeFile(
  { filePath, fileType, name = 'file' }: StoreOptions,
  request: (options: RequestOptions) => Promise<RawResponse>,
): Promise<UploadResult> {
  try {
    const { statusCode, data: permit } = await request({ url: config.qiniuUploadTokenURL })
    if (statusCode !== 200 || permit?.code !== 1) return [false, permit?.msg]
    const stored = await uploadFile({
      url: config.qiniuHost,
      filePath,
      name,
      formData: { filetype: fileType, token: permit.data },
      isLarge: true,
    })
    if (stored.statusCode !== 200) return [false, stored.statusCode]
    const key = storedKey(stored.data)
    return key ? [true, `${config.qiniuImgHost}/${key}`] : [false, '上传失败，请重试']
  } catch (failure) {
    return [false, failure]
  }
}

function storedKey(answer: string): string | undefined {
  try {
    return (JSON.parse(answer) as { key?: string } | null)?.key
  } catch {
    return undefined
  }
}

type FaceUpload = HttpUpload & OutcomeHandlers<HttpResponse<string>>

/** Uploads a face photo; the answer stays JSON text. */
export async function uploadFace(options: FaceUpload): Promise<HttpResponse<string>> {
  const { url, filePath, name, formData } = options
  const login = {
    'XX-Token': storedToken(),
    'XX-Device-Type': platform,
    'XX-Api-Version': '1.0.0',
  }
  const header = isOwnAddress(url) ? mergeHeaders(login, options.header) : options.header
  return tellOutcome(uploadFile({ url, filePath, name, formData, header }), options)
}
