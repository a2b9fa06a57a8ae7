/*
 * Reads a school's terms and one of its courses through askRuns, so a refusal reaches the caller
 * as a rejection; the terms pass through listOf, while the course is returned as askRuns gives it.
 */
import { listOf } from '@/common/answers'
import type { SchoolCourseDetail, SchoolTerm } from '@/domains/schoolSport/course'
import { askRuns, runAddresses } from '../askRuns'

export const readTerms = async (school_id: string) =>
  listOf<SchoolTerm>(await askRuns({ url: runAddresses.schoolTermList, data: { school_id } }))

export const readCourse = (school_id: string, id: number | string) =>
  askRuns<SchoolCourseDetail>({ url: runAddresses.schoolCourseDetail, data: { school_id, id } })
