/** What a seed photo can show; each has a scene of its own. */
export type Scene =
  | 'sea'
  | 'hills'
  | 'park'
  | 'city'
  | 'stadium'
  | 'football'
  | 'basketball'
  | 'badminton'
  | 'tennis'
  | 'table-tennis'
  | 'volleyball'
  | 'pool'
  | 'gym'
  | 'yoga'
  | 'running'
  | 'cycling'
  | 'school'
  | 'food'
  | 'goods'
  | 'poster'

/** The address of a seed photo; another number gives another picture of the scene. */
export const photo = (scene: Scene, number = 1) => `/files/seed/photo/${scene}-${number}.jpg`

/** The address of a picture of an article: `sign` names one of `sandbox/pictures/articles.ts` or an icon. */
export const articlePhoto = (sign: string, number = 1) =>
  `/files/seed/article/${sign}-${number}.jpg`

/** The address of a portrait; `sex` as in the member record. */
export const avatar = (number: number, sex = 0) => `/files/seed/avatar/${number}-${sex}.jpg`

/** The address of a short film; its poster frame is a scene like it. */
export const video = (number = 1) => `/files/seed/video/stadium-${number}.mp4`
