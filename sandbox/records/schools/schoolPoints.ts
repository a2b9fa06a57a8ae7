/*
 * Keeps the check-in points of a school's runs and lets them be added, changed and deleted. Each
 * function takes the school number as given, so callers settle beforehand whether the member may
 * act for it. Adding and editing share describe, which reads and checks all the fields, so both
 * hold to the same rules.
 */
import type { CheckInPoint } from '../../../src/domains/schoolSport/runRule.ts'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { Collection } from '../collection.ts'
import { table } from '../table.ts'

/** A place that school runs lead by. */
interface SchoolPoint extends Required<CheckInPoint> {
  school_id: number
  latitude: number
  longitude: number
}

/** name|latitude|longitude|in use */
const POINTS = `
图书馆|30.0164|122.0921|1
田径场|30.0182|122.0935|1
海洋馆|30.0150|122.0948|1
南门|30.0138|122.0912|1
体育馆|30.0190|122.0908|1
北广场|30.0205|122.0926|1
实验楼|30.0172|122.0952|1
学生公寓|30.0158|122.0890|1
旧操场|30.0128|122.0935|0`

const points = new Collection<SchoolPoint>(() =>
  table(POINTS).map(([name, latitude, longitude, status]) => ({
    school_id: 1,
    name: name!,
    address: `澄屿市海大路1号${name}`,
    latitude: Number(latitude),
    longitude: Number(longitude),
    status: Number(status),
    remark: '-',
  })),
)

export const pointsOf = (school: number) => points.filter(({ school_id }) => school_id === school)

/**
 * A point with status 0 stays in the full list, where it can still be edited, but is left out
 * here.
 */
export const pointsInUse = (school: number) => pointsOf(school).filter(({ status }) => status === 1)

function describe(call: Call) {
  const values = {
    name: call.text('name', '请输入打卡地点名称'),
    address: call.text('address'),
    latitude: call.number('latitude'),
    longitude: call.number('longitude'),
    status: Number(call.flag('status')),
    remark: call.text('remark') || '-',
  }
  const isOnEarth = Math.abs(values.latitude) <= 90 && Math.abs(values.longitude) <= 180
  // A coordinate of exactly 0 counts as not chosen, and NaN is refused along with it.
  if (!values.latitude || !values.longitude || !isOnEarth) refuse('请选择打卡地址')
  return values
}

/**
 * The search stays within the school, so another school's point number is refused like an unknown
 * one.
 */
const namedPoint = (call: Call, school: number) =>
  pointsOf(school).find(({ id }) => id === call.number('id', '缺少打卡点编号')) ??
  refuse('该打卡点不存在')

export const addPoint = (call: Call, school_id: number) =>
  points.add({ school_id, ...describe(call) })

/**
 * Both arguments are worked out before anything is written, so a refused edit leaves the point as
 * it was. An accepted one replaces every described field, and an empty remark becomes a dash.
 */
export const editPoint = (call: Call, school: number) =>
  Object.assign(namedPoint(call, school), describe(call))

export const deletePoint = (call: Call, school: number) =>
  points.remove(namedPoint(call, school).id)
