/** What pages are opened with by the test of all pages and by pictures, where `id=1` does not do. */
export const pageQueries: Record<string, string> = {}
