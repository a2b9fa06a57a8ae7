export { managerToken } from '@/common/request/managerToken'
