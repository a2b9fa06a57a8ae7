/*
 * Lists the mini programs for a signed-in visitor, with empty lists for others, and tells where to
 * fetch one. Every program found gets the same package; just the version differs.
 */
import { answers, refuse } from '../answers.ts'
import { miniProgramPackage, miniPrograms, officePrograms } from '../records/miniPrograms.ts'

/**
 * Leaves out `version` and `withdrawn`, which `mpDetail` reads from the records directly.
 */
const rows = () => miniPrograms.map(({ version: _version, withdrawn: _gone, ...row }) => row)

export default answers({
  main: {
    '/platform/app/init': (call) => ({
      bindmplist: call.visitor ? rows() : [],
      usermplist: call.visitor ? rows().slice(0, 1) : [],
    }),
    '/platform/app/mpDetail': (call) => {
      const appid = call.text('appid', '缺少小程序编号')
      // Office programs are matched first and need no record of their own.
      const program = officePrograms.includes(appid)
        ? { version: '1.0.0', withdrawn: false }
        : miniPrograms.find(({ uniappid }) => uniappid === appid)
      if (!program || program.withdrawn) return refuse('小程序不存在或下架了')
      const { key, sha256 } = miniProgramPackage
      return { version: program.version, address: `/files/${key}`, sha256 }
    },
  },
})
