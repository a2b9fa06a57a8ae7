/*
 * Handles sharing a page or post and blocking another member. The code is drawn on the spot from
 * the given path.
 */
import QRCode from 'qrcode'
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { addBlock } from '../records/members/blocks.ts'
import { members } from '../records/members/members.ts'
import { postOf } from '../records/posts.ts'

/** The code of a page of the messenger's mini-program, as Base64 text. */
async function miniProgramCode(call: Call) {
  // The picture is 430 pixels wide, with a quiet border of one module.
  const picture = await QRCode.toBuffer(call.text('path', '缺少页面路径'), {
    width: 430,
    margin: 1,
  })
  return picture.toString('base64')
}

export default answers({
  main: {
    '/user/wechat/getwxmpcodepic': miniProgramCode,
    '/home/article/share': (call) => {
      // The post is looked up but nothing is stored or returned.
      postOf(call.number('article_id', '请选择动态'), call.visitor)
    },
    '/dynamic/Interactive/BlockUseridDynamic': (call) => {
      const { member } = call
      // The lookup comes first, so an unknown id is refused before a block is added.
      addBlock(member, members.get(call.number('touserid', '请选择用户')) ?? refuse('用户不存在'))
    },
  },
})
