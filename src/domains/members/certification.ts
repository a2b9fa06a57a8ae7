import { reactive } from 'vue'
import { recordOf } from '@/common/answers'
import { api } from '@/common/api'
import { showFailure } from '@/common/showFailure'
import { earlierStands } from '@/pageKit/earlierTry'
import { submitGuard } from '@/pageKit/submitGuard'
import { showToast } from '@/runtime/prompts'
import type { RecognisedCard } from './identityCard'

/** An application to have the member's real name proved by both sides of an identity card. */
export function certification() {
  const form = reactive({
    card: { idName: '', idNum: '', idPic1: '', idPic2: '' },
    /** Everything that was read on the pictures taken here. */
    recognised: {} as RecognisedCard,
    applying: submitGuard(),

    /** Once it is accepted, the member reads so for a moment and then leaves. */
    apply(leave: () => void): Promise<void> {
      const { idName: name, idNum: id_number, idPic1, idPic2 } = form.card
      const application = { ...form.recognised, id_number, name, auth_imgs: [idPic1, idPic2] }
      return form.applying.run(
        {
          values: application,
          send: () => api.post(api.cert.apply, application),
          made: readStanding,
          change: earlierStands('您的认证申请已经提交，之后修改的内容没有计入。'),
          accepted() {
            void showToast('认证成功', 'none', 3000)
            setTimeout(leave, 2000)
          },
          unknown: '没有收到结果，请在“实名认证”里查看',
        },
        showFailure,
      )
    },
  })

  return form
}

/** What is under review or proved. Who was refused applies again, and so does who has an expired proof. */
async function readStanding(): Promise<string | undefined> {
  const found = recordOf<{ status?: number }>(await api.get(api.cert.detail))
  return Number(found?.status) < 0 ? undefined : JSON.stringify(found)
}
