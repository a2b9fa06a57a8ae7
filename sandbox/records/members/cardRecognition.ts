import { refuse } from '../../answers.ts'
import { uploadedContent } from '../../outside/objectStore.ts'

interface CardMark {
  /** 1: the portrait side, 2: the emblem side. */
  side: number
  /** What the recognition answers. */
  answer?: Record<string, string>
  refusal?: string
}

/**
 * Plays the recognition of identity cards. It reads the mark at the end of a sample picture, such as
 * `sandbox-card:{"side":1,"answer":{"name":"…","id_number":"…"}}`; other pictures show no card.
 * `sandbox/samples` holds both sides of a card to try it with.
 */
export function recogniseCard(address: string, side: number): Record<string, string> | [] {
  const content = uploadedContent(address) ?? refuse('图片不存在')
  const [, json] = /sandbox-card:(\{.*\})\s*$/.exec(Buffer.from(content).toString('utf8')) ?? []
  if (!json) return []
  const mark = JSON.parse(json) as CardMark
  if (mark.refusal) refuse(mark.refusal)
  return mark.side === side && mark.answer ? mark.answer : []
}
