/** The id of the installed app; the phone shells are built with it. */
export const appId = 'city.lanling.sports'
