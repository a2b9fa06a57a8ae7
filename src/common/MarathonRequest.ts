import { marathonConfig } from './endpoints/marathonConfig'
import { requestModule } from './SimpleRequest'

/** The request module of the online marathons and of the friendship walks. */
export const MarathonRequest = requestModule(marathonConfig)
