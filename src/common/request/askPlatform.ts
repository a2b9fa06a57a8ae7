import { type HttpRequest, type HttpResponse, sendRequest } from '@/runtime/http'
import { isCounted } from './countedFields'

const WHOLE_NUMBER = /^-?(0|[1-9]\d{0,8})$/

/**
 * Asks the platform. Some of its answers write whole numbers as texts, of which "0" would count as yes:
 * flags, codes and figures arrive as numbers.
 */
export const askPlatform = <Body = unknown>(request: HttpRequest): Promise<HttpResponse<Body>> =>
  sendRequest<Body>(request, asNumber)

const asNumber = (name: string, value: unknown) =>
  typeof value === 'string' && WHOLE_NUMBER.test(value) && isCounted(name) ? Number(value) : value
