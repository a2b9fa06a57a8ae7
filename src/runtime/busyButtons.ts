/** A second tap on a button that is still busy is none on the row or the form in which it stands. */
export function holdBusyButtons(): void {
  const hold = (event: Event) => {
    if (!(event.target as Element).closest('.van-button--loading')) return
    event.preventDefault()
    event.stopImmediatePropagation()
  }
  addEventListener('click', hold, { capture: true })
}
