/*
 * Handles real-name certificates for two services: checking, showing and applying, plus reading a
 * card from a picture. Both applications pass through `cardNumber` and `cardPictures` and end in
 * `applyForCertificate`, so they share the same rules under different field names.
 */
import { IdCardCheck } from '../../../src/common/IdCardCheck.ts'
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { recogniseCard } from '../../records/members/cardRecognition.ts'
import {
  applyForCertificate,
  type Certificate,
  certificateOf,
  verifiedCertificate,
} from '../../records/members/certificates.ts'
import { day } from '../../records/seeded.ts'

const idCardCheck = new IdCardCheck()

/**
 * Copies the certificate without `member_id`; the stored one keeps it.
 */
function withoutOwner({ member_id: _owner, ...certificate }: Certificate) {
  return certificate
}

/**
 * Hands the number back as typed once the check passes.
 */
function cardNumber(call: Call, field: string): string {
  const number = call.text(field, '请输入身份证号码')
  return idCardCheck.Check(number) ? number : refuse('身份证号码格式错误或不正确')
}

function cardPictures(call: Call): string[] {
  // Empty entries are dropped before counting: two pictures and a blank pass, while one or three
  // pictures are refused.
  const pictures = call.list<string>('auth_imgs').filter(Boolean)
  return pictures.length === 2 ? pictures : refuse('请上传身份证正反面照片')
}

/**
 * The older application takes no expiry from the call and sets `day(3650)`; the newer one asks for
 * `expire_day`. A member without a certificate gets false from `checkRealName`, as undefined is
 * not 1.
 */
export default answers({
  main: {
    '/user/profile/checkRealName': ({ member }) => certificateOf(member)?.status === 1,
    '/user/profile/getRealName': ({ member }) => withoutOwner(verifiedCertificate(member)),
    '/user/profile/setRealName': (call) =>
      applyForCertificate(call.member, {
        real_name: call.text('real_name', '请输入身份证姓名'),
        auth_card: cardNumber(call, 'auth_card'),
        auth_imgs: cardPictures(call),
        expire_time: day(3650),
      }),
  },
  new: {
    '/v1/cert/member-tinfo/detail': ({ member }) => {
      const certificate = certificateOf(member)
      return certificate && withoutOwner(certificate)
    },
    '/v1/cert/member-tinfo/ocr': (call) =>
      call.member &&
      recogniseCard(
        call.text('url', '请上传身份证照片'),
        call.number('type', '请选择身份证正反面'),
      ),
    '/v1/cert/member-tinfo/apply': (call) =>
      applyForCertificate(call.member, {
        real_name: call.text('name', '请输入身份证姓名'),
        auth_card: cardNumber(call, 'id_number'),
        auth_imgs: cardPictures(call),
        expire_time: call.text('expire_day', '请检查上传身份证信息是否正确'),
      }),
  },
})
