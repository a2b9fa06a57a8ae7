import { defineAsyncComponent, type Component } from 'vue'

/**
 * Loads a part of the app's code: `loadLazily(() => import('./Scanner.vue'))`. A browser remembers a file
 * that did not come and never asks for it again, so the next try goes to an address of its own.
 */
export async function loadLazily<Module>(load: () => Promise<Module>): Promise<Module> {
  try {
    return await load()
  } catch (error) {
    const [file] = /https?:\S+/.exec(String(error)) ?? []
    if (!file) throw error
    const address = new URL(file)
    address.searchParams.set('try', String(Date.now()))
    return (await import(/* @vite-ignore */ address.href)) as Module
  }
}

const AGAIN = 3000

/**
 * A component whose code comes when it is first shown, however often a weak line loses it:
 * `components: { Chart: lazyComponent(() => import('./Chart.vue')) }`.
 */
export const lazyComponent = <Shown extends Component>(
  load: () => Promise<{ default: Shown }>,
): Shown =>
  defineAsyncComponent<Shown>({
    loader: () => loadLazily(load),
    onError: (_error, retry) => setTimeout(retry, AGAIN),
  })
