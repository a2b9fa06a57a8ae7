/*
 * Maps what a parent can buy for a student (club dues, a course, a camp phase, a match project)
 * onto the one Offer shape that orders take. Title, image and price describe the sale, while
 * goodsInfo says what was bought and carries the student's id as children_id. Code that searches
 * orders later compares that field and goodsInfo.id, so both must keep their meaning.
 */
import type { CampPhase } from '../../../src/service/teenagers/records.ts'
import type { Offer } from '../orders/orders.ts'
import { type Camp, campPictures } from './camps.ts'
import type { ClubCourse } from './courses.ts'
import type { YouthClub } from './clubs.ts'
import type { YouthMatch, YouthProject } from './matches.ts'
import type { Student } from './students.ts'

/** What parents buy for a student, as orders keep it. */
export const duesOffer = (club: YouthClub, student: Student): Offer => ({
  title: club.name,
  image: club.avatar,
  price: club.dues,
  goodsInfo: {
    id: club.id,
    name: `${student.full_name}的会费`,
    image: club.avatar,
    children_id: student.id,
  },
})

export function courseOffer(course: ClubCourse, student: Student): Offer {
  const { id, name, imgs, price, address, start_time } = course
  // A missing list and an empty one both give an empty image: `?? []` covers the first, the
  // default the second.
  const [image = ''] = imgs ?? []
  return {
    title: name,
    image,
    price,
    goodsInfo: { id, name, image, address, start_time, children_id: student.id },
  }
}

export function campOffer(camp: Camp, phase: CampPhase, student: Student): Offer {
  const [image = ''] = campPictures(camp)
  // `||` also passes over a phase price of 0, which then sells at the camp's price.
  const price = phase.price || camp.price
  return {
    title: camp.name,
    image,
    price,
    goodsInfo: {
      id: camp.id,
      name: phase.phase_name,
      image,
      address: camp.address_name,
      phase_id: phase.phase_id,
      children_id: student.id,
    },
  }
}

/**
 * goodsInfo.id is the project; the match goes into match_id, from which studentOrderRow numbers
 * its row.
 */
export const matchOffer = (
  match: YouthMatch,
  project: YouthProject,
  student: Student,
  entry: { mobile: string; team_id: number },
): Offer => ({
  title: match.name,
  image: match.image,
  price: project.price,
  goodsInfo: {
    id: project.id,
    name: project.name,
    image: match.image,
    address: match.address,
    start_time: match.start_time,
    match_id: match.id,
    children_id: student.id,
    ...entry,
  },
})
