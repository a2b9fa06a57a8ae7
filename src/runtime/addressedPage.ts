/** Begins to load the page that the browser's address names; whether it comes shows when it is opened. */
export function loadAddressedPage(): void {
  const { pathname } = location
  if (pathname === '/') return
  import('./pageFiles.ts')
    .then(({ pageFiles }) => pageFiles[`..${pathname}.vue`]?.())
    .catch(() => {})
}
