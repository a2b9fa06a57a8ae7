/*
 * Carries a post between three shapes: the record that the back end keeps, the form while it is
 * written, and the request that publishes it. An empty form is the base of new posts and of those
 * read back for editing. The operation and the post's id go together: a new post has an empty id,
 * an edit the id of the post it changes. Building the request does not repeat the checks of
 * formFault, so those have to come first.
 */
import { has_space } from '@/common/tool_time'
import { getscdnumber } from '@/common/tool/location'
import { storedUserInfo } from '@/common/userInfo'
import { displayLevels, type DynamicRecord, PostRole } from '@/domains/posts/dynamicRecord'
import { postPictures, type PostVenue, venuesByMark } from '@/domains/posts/postRecord'
import { plainPostText } from '@/domains/posts/postText'
import { publishingTimeFault } from '@/domains/posts/publishingTime'
import type { ChosenClub, ChosenRun, ChosenTopic } from '@/domains/posts/selectInfo'
import { storage } from '@/runtime/storage'

const Operation = { publish: 1, edit: 2 } as const
export const MediaType = { pictures: 0, video: 1 } as const
/**
 * An index into displayLevels, and the one level that goes with a chosen club.
 */
export const SHARED_WITH_CLUB = 5
export const LONGEST_TITLE = 20
/**
 * The message in formFault spells this number out, so the two have to change together.
 */
export const LONGEST_TEXT = 700

/** A post while it is written. */
export interface PostForm {
  optype: number
  /**
   * Empty for a new post; publish in the draft tells an edit by it.
   */
  dynamicid: number | ''
  roletype: number
  title: string
  content: string
  mediatype: number
  video: string
  /** The cover of the video. */
  videopic: string
  /** Height by width of the cover. */
  picratio: number | ''
  display_level: number
  timing_open: string
  /**
   * An empty object means that none is chosen; the same goes for the club and the run.
   */
  electtopicitem: Partial<ChosenTopic>
  electclub: Partial<ChosenClub>
  runRecord: Partial<ChosenRun>
  /** The recommended venues by their marks in the text. */
  selectVenue: Record<string, PostVenue>
  /** Ids of the members mentioned, in their order. */
  memberList: number[]
  latitude: number | ''
  longitude: number | ''
  aimaddress: string
}

/**
 * A function, so that each draft gets its own lists and objects. With one shared constant, members
 * pushed to memberList would turn up in the next post.
 */
export const emptyForm = (): PostForm => ({
  optype: Operation.publish,
  dynamicid: '',
  roletype: PostRole.member,
  title: '',
  content: '',
  mediatype: MediaType.pictures,
  video: '',
  videopic: '',
  picratio: '',
  display_level: 0,
  timing_open: '',
  electtopicitem: {},
  electclub: {},
  runRecord: {},
  selectVenue: {},
  memberList: [],
  latitude: '',
  longitude: '',
  aimaddress: '',
})

/** The form of a post that is edited, and its pictures. */
export function readPost(post: DynamicRecord): { form: PostForm; pictures: string[] } {
  // The empty form comes first and supplies what is not read back, which is memberList: an edit
  // starts with no mentions listed. A video path alone decides the media type, and a coordinate of
  // 0 becomes empty like a missing one.
  const form: PostForm = {
    ...emptyForm(),
    optype: Operation.edit,
    dynamicid: post.id,
    roletype: post.role,
    title: plainPostText(post.title),
    content: plainPostText(post.content),
    mediatype: post.video_path ? MediaType.video : MediaType.pictures,
    video: post.video_path ?? '',
    videopic: post.video_path ? (post.thumbnail ?? '') : '',
    picratio: post.picratio ?? '',
    display_level: post.display_level,
    timing_open: post.timing_open ?? '',
    electtopicitem: post.topic ?? {},
    electclub: post.club_info ?? {},
    runRecord: post.record_run_id ? (post.record_run ?? {}) : {},
    selectVenue: venuesByMark(post),
    latitude: post.latitude || '',
    longitude: post.longitude || '',
    aimaddress: post.address_name ?? '',
  }
  return { form, pictures: postPictures(post) }
}

/** What was written for a new post changes a published one. */
export const changeOf = (form: PostForm, dynamicid: number): PostForm => ({
  ...form,
  optype: Operation.edit,
  dynamicid,
})

/**
 * At the club level the name of the club follows the level's, parted by a dot. At other levels the
 * second entry is false and is filtered out, even if a club is chosen.
 */
export const levelName = ({ display_level, electclub }: PostForm) =>
  [displayLevels[display_level], display_level === SHARED_WITH_CLUB && electclub.name]
    .filter(Boolean)
    .join(' · ')

/** Why a post cannot be published yet; empty when it can. */
export function formFault(form: PostForm, pictures: number): string {
  // The first fault found is the one reported, so the order of the checks decides what the member
  // reads.
  const { title, content, mediatype, video, timing_open } = form
  if (!content || has_space(content)) return '正文内容不能为空'
  if (has_space(title)) return '标题不能为空格'
  // Exactly 700 passes and 701 does not. The length counts UTF-16 units, so many emoji take two or
  // more.
  if (content.length > LONGEST_TEXT) return '正文内容字数不能超过700字'
  if (mediatype === MediaType.pictures && !pictures) return '请上传图片'
  if (mediatype === MediaType.video && !video) return '请上传视频'
  // Without a set time the empty string itself is returned, which means no fault.
  return timing_open && publishingTimeFault(timing_open) && '定时公开时间不能少于10分钟'
}

/** What publishes a post, or changes one. */
interface DynamicRelease {
  roletype: number
  /**
   * The chosen club at whatever level; share_club_id repeats it only at the club level.
   */
  club_id?: number
  /** Empty: a new post. */
  id: number | ''
  optype: number
  user_id?: number
  articletype: number
  title: string
  display_level: number
  content: string
  /** Addresses as JSON text. */
  imgs: string
  /**
   * The cover for a video, otherwise the first picture.
   */
  thumbnail?: string
  /**
   * The three area codes are added only when a latitude is in storage.
   */
  province_code?: string
  city_code?: string
  district_code?: string
  address_name: string
  /** Where the phone was last. */
  address?: string
  longitude: number | ''
  latitude: number | ''
  sport_record_id: string
  instructor_id: string
  battle_id: string
  goodsid: string
  picratio: number | ''
  /**
   * Empty unless the topic has a name, even if it has an id.
   */
  topicid?: number | ''
  topic_name: string
  video_path: string
  timing_open: string
  /**
   * This and the fields below it are left out, not sent empty, when there is nothing to say.
   */
  run_id?: number
  select_venue?: Record<string, PostVenue>
  reminder_member?: number[]
  share_club_id?: number
}

/** The pictures are stored addresses. */
export function releaseOf(form: PostForm, pictures: string[]): DynamicRelease {
  // With a video path imgs is "[]", whatever pictures are passed in.
  const { electtopicitem: topic, electclub: club, runRecord: run, video } = form
  // Spreading a falsy value adds no key: with no members the length 0 is spread and
  // reminder_member is absent. With club 7 at level 5 both club_id and share_club_id are 7; at
  // level 0 only club_id is there.
  return {
    roletype: form.roletype,
    club_id: club.id,
    id: form.dynamicid,
    optype: form.optype,
    user_id: storedUserInfo().id,
    articletype: 0,
    title: form.title,
    display_level: form.display_level,
    content: form.content,
    imgs: JSON.stringify(video ? [] : pictures),
    thumbnail: form.mediatype === MediaType.video ? form.videopic : pictures[0],
    ...(storage.get('lat') && getscdnumber()),
    address_name: form.aimaddress,
    address: storage.get('addressmore'),
    longitude: form.longitude,
    latitude: form.latitude,
    sport_record_id: '',
    instructor_id: '',
    battle_id: '',
    goodsid: '',
    picratio: form.picratio,
    topicid: topic.name ? topic.id : '',
    topic_name: topic.name ?? '',
    video_path: video,
    timing_open: form.timing_open,
    ...(run.id && { run_id: run.id }),
    ...(Object.keys(form.selectVenue).length && { select_venue: form.selectVenue }),
    ...(form.memberList.length && { reminder_member: form.memberList }),
    ...(form.display_level === SHARED_WITH_CLUB && { share_club_id: club.id }),
  }
}
