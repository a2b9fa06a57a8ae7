/** Waits until what has just changed is in a picture; nobody sees one of a hidden app. */
export async function frameDrawn(): Promise<void> {
  if (document.hidden) return
  await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)))
}
