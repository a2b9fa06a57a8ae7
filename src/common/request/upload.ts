import { readAnswer } from '@/common/answers'
import { config } from '@/common/config'
import { storedToken } from '@/common/login'
import {
  mergeHeaders,
  uploadFile,
  type HttpHeaders,
  type HttpResponse,
  type HttpUpload,
} from '@/runtime/http'
import { platform } from '@/runtime/system'
import { isOwnAddress } from './addresses'
import { endRefusedLogin } from './codeRules'
import { tellOutcome, type OutcomeHandlers } from './outcome'
import { sendAsMember } from './sendAsMember'
import { replaceToken } from './token'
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
export function uploadFace(options: FaceUpload): Promise<HttpResponse<string>> {
  const { url, header } = options
  return tellOutcome(isOwnAddress(url) ? asMember(options) : send(options, header), options)
}

const send = ({ url, filePath, name, formData }: FaceUpload, header?: HttpHeaders) =>
  uploadFile({ url, filePath, name, formData, header })

/** As with any other request, an old login is renewed, and one that has ended asks for a new one. */
async function asMember(options: FaceUpload): Promise<HttpResponse<string>> {
  const { url, header: own } = options
  let response: HttpResponse<string>
  await sendAsMember(
    { url },
    {
      headers: () =>
        mergeHeaders(
          { 'XX-Token': storedToken(), 'XX-Device-Type': platform, 'XX-Api-Version': '1.0.0' },
          own,
        ),
      async send(header) {
        response = await send(options, header)
        return { ...response, data: readAnswer(response.data) }
      },
      judge(answer, _options, sentToken) {
        endRefusedLogin(answer, sentToken)
        return true
      },
      renewToken: replaceToken,
    },
  )
  return response!
}
