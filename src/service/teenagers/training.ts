/*
 * Sends the youth section's requests about coaches, referees, bases, camps, sports and news.
 * Lookups go through youth.read, which leaves the query without the current student's id, while
 * the two applications, CoachIn and RefereeIn, go through PostData, which adds it. Levels and
 * sports are reshaped into choices for pickers; the other answers are passed on as they come.
 */
import { levelOptions, pickerOption } from '../pickerOptions'
import type { Fields } from '../ServiceBase'
import type { Id, Programme, TeenBaseRecord, TeenCampRecord, TeenCoachRecord } from './records'
import { youth } from './youth'
import { listOf } from '@/common/answers'

const { Teenagers } = youth.ApiInfo

export const CoachList = (query: Fields): Promise<{ list: TeenCoachRecord[] }> =>
  youth.read(Teenagers.CoachList, query)

export const CoachDetail = (id: Id): Promise<TeenCoachRecord> =>
  youth.read(Teenagers.CoachDetail, { id })

/**
 * PostData writes the current student's id into this very form object when its children_id is
 * missing or empty; an id already filled in stays.
 */
export const CoachIn = (form: Fields) => youth.PostData(Teenagers.CoachIn, form)

/** The levels of coaches. */
export const Level = async () => levelOptions(await youth.read(Teenagers.Level))

export const RefereeList = (query: Fields): Promise<{ list: TeenCoachRecord[] }> =>
  youth.read(Teenagers.RefereeList, query)

export const RefereeDetail = (id: Id): Promise<TeenCoachRecord> =>
  youth.read(Teenagers.RefereeDetail, { id })

export const RefereeIn = (form: Fields) => youth.PostData(Teenagers.RefereeIn, form)

export const BaseList = (query: Fields): Promise<{ list: TeenBaseRecord[] }> =>
  youth.read(Teenagers.BaseIntroList, { ...query })

export const BaseDetailById = (id: Id): Promise<TeenBaseRecord> =>
  youth.read(Teenagers.BaseIntroDetail, { id })

export const TrainingCamp = (query: Fields) => youth.read(Teenagers.Camp, query)

export const CampDetail = (id: Id): Promise<TeenCampRecord> =>
  youth.read(Teenagers.CampDetail, { id })

/** The sports of the youth section, as choices. */
export async function SportList() {
  // One page of at most 100 entries is requested and no second one follows, so a 101st sport would
  // not be offered.
  const answer = await youth.read(Teenagers.ProgramList, { page: 1, size: 100 })
  const programmes = listOf<Programme>(answer)
  // The choice's fields are written onto the programme record itself, so each choice still carries
  // the programme's own fields, such as its id.
  return programmes.map((programme) =>
    Object.assign(programme, pickerOption(programme.program_name, programme.id)),
  )
}

export const News = ({ page, size }: { page?: number; size?: number } = {}) =>
  youth.read(Teenagers.NewsList, { page, size })

export const NewsDetail = (id: Id) => youth.read(Teenagers.NewsDetail, { id })
