interface Graph {
  getModuleInfo(id: string): { importedIds: string[] } | null
}

/** Its controls are reached through one list of all of them; each is loaded where it is used. */
const CONTROL_KIT = '/node_modules/vant/'

/**
 * Names one file for all that the app needs to show its first page. Cut into the many small files that
 * pages share, it would take a weak network several times as long.
 */
export function firstLoad(name: string, ...entries: string[]) {
  let needed: Set<string> | undefined
  return (id: string, graph: Graph) => {
    needed ??= reachable(entries, graph)
    return needed.has(id) && !id.includes(CONTROL_KIT) ? name : null
  }
}

function reachable(entries: string[], graph: Graph): Set<string> {
  const found = new Set(entries)
  for (const id of found) {
    for (const imported of graph.getModuleInfo(id)?.importedIds ?? []) found.add(imported)
  }
  return found
}
