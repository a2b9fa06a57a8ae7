/*
 * Holds the topics that posts can be grouped under, seeded from a short table and extended when a
 * member names a new one. Topics are looked up by name before one is added, so a repeated name
 * leads back to the existing topic, whose tips stay as they were.
 */
import type { Topic as TopicRecord } from '../../src/domains/topics/topicRecord.ts'
import { Collection, type Kept } from './collection.ts'
import type { Member } from './members/members.ts'
import { photo, type Scene } from './pictures.ts'
import { Seeded } from './seeded.ts'

export interface Topic extends Kept<TopicRecord, 'heat_count' | 'labels'> {
  /**
   * An id from topicCategories; 0 for a topic that a member made up, which belongs to none of
   * them.
   */
  category_id: number
  is_recommend: boolean
  read_count: number
  /** Members who follow the topic. */
  followers: number[]
}

export const topicCategories = ['跑步', '球类', '水上', '户外', '亲子', '健身'].map(
  (name, index) => ({ id: index + 1, name }),
)

/**
 * Name, tips, category id and the scene of the picture.
 */
const TOPICS: [string, string, number, Scene][] = [
  ['澄屿晨跑打卡', '每天五公里，把海岛的清晨跑一遍', 1, 'running'],
  ['我的第一个半马', '从跑不动一公里，到冲过终点线', 1, 'stadium'],
  ['周末羽毛球约起来', '缺人的、缺场地的，都来这里喊一声', 2, 'badminton'],
  ['三分球挑战', '投进几个不重要，晒出来才重要', 2, 'basketball'],
  ['乒乓不老', '球台前没有年龄', 2, 'table-tennis'],
  ['学会游泳的夏天', '记录你的第一次换气', 3, 'pool'],
  ['追浪的人', '帆船、桨板和所有离海最近的运动', 3, 'sea'],
  ['环岛骑行86公里', '一圈海风，一身盐', 4, 'cycling'],
  ['长岗山徒步路线', '分享路况、补给点和最好的观景台', 4, 'hills'],
  ['带娃去运动', '孩子动起来，大人也别闲着', 5, 'park'],
  ['居家十分钟', '没有器械也能练', 6, 'yoga'],
  ['健身房新手村', '动作对不对，大家帮你看', 6, 'gym'],
]

/**
 * One seeded sequence serves the whole table, so the order of draws matters: a topic put in the
 * middle changes the read counts and followers of those after it. Each topic gets 2 to 9 distinct
 * followers.
 */
export const topics = new Collection<Topic>(() => {
  const seeded = new Seeded('topics')
  return TOPICS.map(([name, tips, category_id, scene], index) => ({
    name,
    tips,
    category_id,
    image: photo(scene, 40 + index),
    is_recommend: index % 3 === 0,
    read_count: seeded.between(800, 26_000),
    followers: seeded.some([2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12], seeded.between(2, 9)),
  }))
})

/** A topic that a member has made up; the same name is the same topic. */
export const topicNamed = (name: string, tips = ''): Topic =>
  topics.find((topic) => topic.name === name) ??
  topics.add({
    name,
    tips,
    image: photo('sea', 40),
    category_id: 0,
    is_recommend: false,
    read_count: 0,
    followers: [],
  })

export const followsTopic = (topic: Topic, viewer?: Member) =>
  Boolean(viewer && topic.followers.includes(viewer.id))
