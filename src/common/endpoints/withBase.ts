/** Puts a base address in front of each path. */
export function withBase<Name extends string>(base: string, paths: Record<Name, string>) {
  const addresses = Object.entries<string>(paths).map(([name, path]) => [name, base + path])
  return Object.fromEntries(addresses) as Record<Name, string>
}
