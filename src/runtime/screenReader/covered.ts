let hidden: Element[] = []

/** Whoever hears the screen meets this part of it alone, and the short texts over all. */
export function hideBehind(top: HTMLElement): void {
  const before = top.previousElementSibling
  const veil = before?.matches('.van-overlay') ? before : null
  for (let part: Element = top; part !== document.body; part = part.parentElement!) {
    for (const other of part.parentElement!.children) {
      if (
        other === part ||
        other === veil ||
        other.ariaHidden === 'true' ||
        other.matches('.prompt-mask')
      )
        continue
      other.ariaHidden = 'true'
      hidden.push(other)
    }
  }
}

export function showHidden(): void {
  for (const part of hidden) part.ariaHidden = null
  hidden = []
}
