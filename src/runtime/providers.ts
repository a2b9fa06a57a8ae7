import settings from '@settings'
import { showOverlay } from './overlays.ts'

/** What a stand-in plays: the messenger or a payment provider. */
export interface ProviderRequest {
  provider: string
  /** What the provider is asked to do. */
  action: string
  /** What it is handed, one line each. */
  details?: string[]
}

/** Whether the providers can be reached in this build. */
export const hasProviders = Boolean(settings.sandbox)

/**
 * Asks a provider outside the app. Development builds show a stand-in where the tester chooses the
 * outcome; a build without providers fails, as refusing and leaving do.
 */
export async function askProvider(request: ProviderRequest): Promise<void> {
  if (!hasProviders) throw new Error(`此版本未接入${request.provider}`)
  const outcome = await showOverlay<'success' | 'refuse'>(
    () => import('./shell/ProviderStandIn.vue'),
    { request },
  )
  if (outcome === 'refuse') throw new Error(`${request.provider}拒绝了请求`)
  if (!outcome) throw new Error('用户取消')
}
