/*
 * Holds the invitations sent to member 1: one open, one with status 1 and the time of its update,
 * and one still at status 0 although its deadline has passed.
 */
import type { Invitation } from '../../../src/packageB/bindingconfirm/bindingconfirm.vue'
import { photo } from '../pictures.ts'
import { Collection } from '../collection.ts'
import { day, moment } from '../seeded.ts'

/** A venue's wish that a member's account become one of its administrators. */
export interface VenueInvitation extends Required<Invitation> {
  id: number
}

/**
 * Without a zone the text is read as local time, so this is 20:00 on the machine's own clock, in
 * seconds.
 */
const deadline = (offset: number) => new Date(`${day(offset)}T20:00:00`).getTime() / 1000

const gym = { thumbnail: photo('badminton', 3), name: '澄屿市临城体育中心羽毛球馆' }
const pool = { thumbnail: photo('pool', 2), name: '海滨公园恒温游泳馆' }

export const venueInvitations = new Collection<VenueInvitation>(() => [
  { status: 0, endtime: deadline(2), updatetime: '', userid: 301, touserid: 1, userinfo: gym },
  {
    status: 1,
    endtime: deadline(-9),
    updatetime: moment(-10, '16:42'),
    userid: 302,
    touserid: 1,
    userinfo: pool,
  },
  { status: 0, endtime: deadline(-3), updatetime: '', userid: 302, touserid: 1, userinfo: pool },
])
