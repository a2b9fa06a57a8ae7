import settings from '@settings'

/** A photo that the sandbox draws: "badminton", "running", "sea". */
export const samplePicture = (scene: string) =>
  `${new URL(settings.host).origin}/files/seed/photo/${scene}-1.jpg`
