import * as clubOffice from './teenagers/clubOffice'
import * as clubPosts from './teenagers/clubPosts'
import * as clubs from './teenagers/clubs'
import * as matches from './teenagers/matches'
import * as orders from './teenagers/orders'
import * as students from './teenagers/students'
import * as training from './teenagers/training'
import { youth } from './teenagers/youth'

/** The youth section: students and their orders, clubs, matches, coaches, bases and camps. */
export const TeenagersService = Object.assign(youth, {
  ...students,
  ...orders,
  ...clubs,
  ...clubPosts,
  ...clubOffice,
  ...matches,
  ...training,
})
