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
