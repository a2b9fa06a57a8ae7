/*
 * Answers the kinds of cooperation on offer and takes requests for them, neither of which reads a
 * member. A request is checked field by field and stored in this module's collection only once all
 * the checks have passed.
 */
import type { CooperationRequest as CooperationRequestRecord } from '../../src/packageE/cooperate/parts/cooperation.ts'
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { Collection } from '../records/collection.ts'
import { moment } from '../records/seeded.ts'

/**
 * The ids follow the position, starting at 1, so 赛事合作 has 2. Reordering the names would change
 * what stored requests refer to.
 */
const types = ['场馆合作', '赛事合作', '品牌推广', '器材供应', '企业福利', '其他合作'].map(
  (name, index) => ({ id: index + 1, name }),
)

interface CooperationRequest extends CooperationRequestRecord {
  id: number
  create_time: string
}

const requests = new Collection<CooperationRequest>()

/** Anybody may leave a request, also without a login. */
function takeRequest(call: Call) {
  const type_id = call.number('type_id', '请选择合作类型')
  if (!types.some(({ id }) => id === type_id)) refuse('请选择合作类型')
  const name = call.text('name', '请填写您的姓名')
  // Only Chinese characters and the middle dot pass, 2 to 20 of them, so a name in Latin letters
  // is refused.
  if (!/^[\u4E00-\u9FA5\u00B7]{2,20}$/.test(name)) refuse('姓名格式错误')
  const phone = call.text('phone', '请填写您的手机号')
  if (!/^1[3-9]\d{9}$/.test(phone)) refuse('请输入正确的手机号码')
  const des = call.text('des', '请描述你需要的合作内容')
  if (des.length > 100) refuse('合作描述不能超过100字')
  const company_name = call.text('company_name')
  requests.add({ type_id, name, phone, company_name, des, create_time: moment() })
}

export default answers({
  main: {
    '/user/cooperation_type/lists': () => ({ list: types }),
    '/user/cooperation/add': takeRequest,
  },
})
