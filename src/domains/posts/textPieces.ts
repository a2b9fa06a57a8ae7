import type { MentionedMember } from './dynamicRecord'
import type { PostVenue } from './postRecord'
import { plainPostText } from './postText'

/** Stands before and behind what a post's text mentions. */
export const MARK = '@'

export interface TextPiece {
  text: string
  /** The piece names a member whom the post mentions. */
  member?: MentionedMember
  /** The piece names a venue that the post recommends. */
  venue?: PostVenue
}

/** Cuts a post's text into words, mentioned members and venues. A mark that belongs to no name stays. */
export function cutPostText(
  content: string | undefined,
  members: MentionedMember[] = [],
  venues: Record<string, PostVenue> = {},
): TextPiece[] {
  const pieces = plainPostText(content)
    .split(MARK)
    .map((text): TextPiece => {
      const member = members.find(({ user_nickname }) => user_nickname === text)
      if (member) return { text, member }
      const mark = MARK + text + MARK
      return Object.hasOwn(venues, mark) ? { text, venue: venues[mark] } : { text }
    })
  /** The mark before a piece is the end of the name before it. */
  let endsName = true
  return pieces.map((piece, index) => {
    const next = pieces[index + 1]
    const isAlone = !endsName && !isName(piece) && (!next || isName(next))
    endsName = isName(piece) || (!endsName && !isAlone)
    return isAlone ? { text: MARK + piece.text } : piece
  })
}

const isName = ({ member, venue }: TextPiece) => Boolean(member || venue)
