interface Graph {
  getModuleInfo(id: string): { importedIds: string[] } | null
}

/** Its controls are reached through one list of all of them; each is loaded where it is used. */
const CONTROL_KIT = '/node_modules/vant/'

/**
 * Names one file for all that the app needs before its first page. Cut into the many small files that
 * pages share, it would take a weak network several times as long.
 */
export function firstLoad(entry: string) {
  let needed: Set<string> | undefined
  return (id: string, graph: Graph) => {
    needed ??= reachable(entry, graph)
    return needed.has(id) && !id.includes(CONTROL_KIT) ? 'app' : null
  }
}

function reachable(entry: string, graph: Graph): Set<string> {
  const found = new Set([entry])
  for (const id of found) {
    for (const imported of graph.getModuleInfo(id)?.importedIds ?? []) found.add(imported)
  }
  return found
}
