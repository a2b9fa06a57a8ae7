/*
 * Issues upload tokens that carry their own expiry and signature, so checking one needs no stored
 * list.
 */
import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto'
import { HOUR } from '../../src/values/elapsed.ts'
import type { Member } from './members/members.ts'

/**
 * Drawn anew at each start, which makes tokens from an earlier run invalid.
 */
const KEY = randomBytes(32)

const sign = (grant: string) => createHmac('sha256', KEY).update(grant).digest('hex')

/** A token that lets the member upload to the object store for an hour. */
export function grantUpload({ id }: Member): string {
  const grant = `${id}-${Date.now() + HOUR}`
  return `${grant}.${sign(grant)}`
}

export function isUploadGranted(token: string): boolean {
  const [grant = '', signature = ''] = token.split('.')
  const [given, right] = [Buffer.from(signature), Buffer.from(sign(grant))]
  // Lengths are compared first because timingSafeEqual throws on buffers of unequal length.
  const isSigned = given.length === right.length && timingSafeEqual(given, right)
  return isSigned && Number(grant.split('-')[1]) > Date.now()
}
