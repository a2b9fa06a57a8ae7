import type { Fields } from '../ServiceBase'
import type { Id } from './records'
import { youth } from './youth'

const { Teenagers } = youth.ApiInfo

interface StudentPage {
  children_id?: Id
  page?: number
  size?: number
  page_size?: number
}

interface Order {
  order_id: Id
}

export const ChildrenCampList = (query: Fields) => youth.read(Teenagers.ChildrenCampList, query)

export const ChildrenCampDetail = (id: Id) => youth.FindOne(Teenagers.ChildrenCampDetail, { id })

export const ChildrenCampSignUp = (form: Fields) =>
  youth.PostData(Teenagers.ChildrenCampSignUp, form)

export const ChildrenSignUp = (form: Fields) => youth.PostData(Teenagers.ChildrenSignUp, form)

export const ChildrenCampRefund = (form: Fields) =>
  youth.PostData(Teenagers.ChildrenCampRefund, form)

export const ChildrenCampRefundCancel = (form: Fields) =>
  youth.PostData(Teenagers.ChildrenCampRefundCancel, form)

export const ChildrenCampOrderCancel = (form: Fields) =>
  youth.PostData(Teenagers.ChildrenCampCancel, form)

export const ChildrenCampOrderDelete = (form: Fields) =>
  youth.PostData(Teenagers.ChildrenCampDelete, form)

export const ChildrenMatch = ({ children_id, page = 1, size = 20 }: StudentPage = {}) =>
  youth.read(Teenagers.MatchListByMine, { children_id, page, size })

export const ChildrenMatchDetail = ({ order_id }: Order) =>
  youth.FindOne(Teenagers.ChildrenMatchDetail, { order_id })

export const MatchOrderDetail = ({ order_id, children_id }: Order & { children_id: Id }) =>
  youth.read(Teenagers.MatchOrderDetail, { order_id, children_id })

export const ChildrenMatchCancel = ({ order_id }: Order) =>
  youth.PostData(Teenagers.ChildrenMatchCancel, { order_id })

export const ChildrenMatchDelete = ({ order_id }: Order) =>
  youth.PostData(Teenagers.ChildrenMatchDelete, { order_id })

/** Asks to withdraw the student from a match. */
export const ChildrenMatchRefund = (form: Order & { content: string; doNotTip?: boolean }) =>
  youth.PostData(Teenagers.ChildrenMatchRefund, { ...form })

export const ChildrenMatchRefundCancel = ({ order_id }: Order) =>
  youth.PostData(Teenagers.ChildrendMatchRefundCancel, { order_id })

export const ChildrenCourseList = (query: StudentPage = {}) => {
  const { children_id, page = 1, size = 20, page_size } = query
  return youth.read(Teenagers.ChildrenCourseList, { children_id, page, size, page_size })
}

export const ChildrenCourseDetail = (id: Id) => youth.read(Teenagers.ChildrenCourseDetail, { id })

export const ChildreCourseCancel = (id: Id) =>
  youth.PostData(Teenagers.ChildrenCourseCancel, { id })

export const ChildreCourseDelete = (id: Id) =>
  youth.PostData(Teenagers.ChildrenCourseDelete, { id })
