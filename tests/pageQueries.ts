/** What the pages that need more than `id=1` are opened with when every page is tried. */
export const pageQueries: Record<string, string> = {}
