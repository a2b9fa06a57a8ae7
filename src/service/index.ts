/** The services, one shared instance each, under the names that pages use. */
export { Wrapper } from './Wrapper'
export { BaseService } from './BaseService'
export { CommonService } from './CommonService'
export { DataService } from './DataService'
export { UniAppService } from './UniAppService'
