import type { VoteOptionRecord, VoteRecord } from '@/domains/votes/vote'
import { formatDate } from '@/values/dates'

/** An option while it is edited; a new one has neither a number nor votes. */
export type EditedOption = Partial<VoteOptionRecord> & Pick<VoteOptionRecord, 'name'>

/** A vote while it is edited: a loaded one with all that came with it. */
export interface VoteForm extends Partial<Omit<VoteRecord, 'options' | 'is_repeat'>> {
  image: string
  name: string
  description: string
  rule_description: string
  start_time: string
  end_time: string
  is_checkbox: number
  is_repeat: boolean
  imgs?: string[]
  options: EditedOption[]
}

export const FEWEST_OPTIONS = 2
export const MOST_OPTIONS = 20

export const emptyVote = (): VoteForm => ({
  image: '',
  name: '',
  description: '',
  rule_description: '',
  start_time: '',
  end_time: '',
  is_checkbox: 0,
  is_repeat: false,
  options: [],
})

const writeTime = (time?: string) => formatDate(time, 'yyyy-MM-dd hh:mm')

/** The form of a vote that is there already. */
export const editedVote = (vote: VoteRecord & { imgs?: string[] }): VoteForm => ({
  ...emptyVote(),
  ...vote,
  imgs: vote.imgs ?? [],
  start_time: writeTime(vote.start_time),
  end_time: writeTime(vote.end_time),
  is_checkbox: Number(vote.is_checkbox ?? 0),
  is_repeat: Boolean(Number(vote.is_repeat ?? 0)),
  options: vote.options ?? [],
})

/** Whether all that a vote needs is there; the options are counted when it is sent. */
export function isComplete(form: VoteForm): boolean {
  const { image, name, description, rule_description } = form
  const { start_time, end_time, period_type, number } = form
  const needed = [image, name, description, rule_description, start_time, end_time]
  return [...needed, period_type, number].every(Boolean)
}

export function removeOption(form: VoteForm, index: number): void {
  form.options.splice(index, 1)
  // With two options there is nothing to choose several of.
  if (form.options.length <= FEWEST_OPTIONS) form.is_checkbox = 0
}

export const voteBody = (form: VoteForm, tenant_id: number) => ({
  ...form,
  tenant_id,
  is_repeat: Number(form.is_repeat),
})

const upTo = (count: number, write: (number: number) => string) =>
  Array.from({ length: count }, (_, index) => write(index + 1))

/** What was written for a new vote changes a published one, whose options keep their votes. */
export const changeOf = ({ options }: VoteRecord, body: ReturnType<typeof voteBody>) => ({
  ...body,
  options: body.options.map((option) => ({
    id: options.find(({ name }) => name === option.name.trim())?.id,
    ...option,
  })),
})

/** How often somebody may vote: over what, and how many times. */
export const countColumns = [['总共', '每天'], upTo(10, (times) => `${times}次`)]

/** Of how many options one vote may consist. */
export const choiceColumns = (options: number) => [
  upTo(options, (least) => `最少${least}项`),
  upTo(options, (most) => `最多${most}项`),
]

/** The chosen texts in one; what is not there says nothing. */
export const joined = (columns: string[][], places: number[]) =>
  columns.map((texts, column) => texts[places[column]!] ?? '').join('')
