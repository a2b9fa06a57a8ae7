/**
 * Whether a click comes from a screen reader or a key, where no finger can hold or pull a button. TalkBack counts one
 * click like a finger's, but has the button down.
 */
export const isHeardTap = ({ detail, buttons, pointerType }: PointerEvent): boolean =>
  !detail || Boolean(pointerType && buttons === 1)
