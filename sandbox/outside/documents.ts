/*
 * Answers with a sample PDF or with small HTML tables built from the sandbox's records. The first
 * part of the path picks a builder and the second is the id it looks up; the builder returns a
 * title and rows, or undefined when there is no such record. One shared step then turns the rows
 * into a page, so a new kind needs only another builder.
 */
import { resultsOf, scheduledMatches } from '../records/competitionProgramme.ts'
import { competitions, projectsOf } from '../records/competitions.ts'
import { votes } from '../records/votes.ts'
import { send, sendJson } from '../messages.ts'
import { samplePdf } from './samplePdf.ts'
import type { Service } from './service.ts'

interface Document {
  title: string
  rows: (string | number)[][]
}

const documents: Record<string, (id: string) => Document | undefined> = {
  schedule(id) {
    const competition = competitions.get(id)
    // For an unknown id this compares with undefined, and the result is dropped by the && below.
    const matches = scheduledMatches.filter(({ match_id }) => match_id === competition?.id)
    return (
      competition && {
        title: `${competition.name} 赛程`,
        rows: matches.map(({ start_time, name }) => [start_time.slice(5, 16), name]),
      }
    )
  },
  // A project without results adds no row.
  results(id) {
    const competition = competitions.get(id)
    return (
      competition && {
        title: `${competition.name} 成绩册`,
        rows: projectsOf(competition).flatMap((project) =>
          resultsOf(competition, project).map(({ rank, name }) => [project.name, rank, name]),
        ),
      }
    )
  },
  votes(id) {
    const vote = votes.get(id)
    return vote && { title: vote.name, rows: vote.options.map(({ name }) => [name]) }
  },
  office: () => ({ title: '市民入校管理后台', rows: [['登录后可设置开放时间、场地与人数']] }),
}

const POSTURE_STANDARD = [
  '样例：儿童青少年身体姿态测试指标与方法',
  '本文件仅供试用，不是正式发布的标准。',
  '一、站立姿态：头、肩、骨盆是否端正。',
  '二、前屈试验：背部两侧是否等高。',
  '三、躯干旋转角：五度以上建议进一步检查。',
]

const STYLE = `
body { margin: 24px 20px; color: #24262a; font: 15px/1.6 system-ui, sans-serif }
h1 { font-size: 20px }
table { width: 100%; border-collapse: collapse }
td { padding: 10px 8px 10px 0; border-bottom: 1px solid #e8e8ea }`

/** What lies beside the app: schedules, results and votes, the office of schools, a standard. */
export const organisersDocuments: Service = (_call, response, path) => {
  if (path === '/posture-standard.pdf') {
    return send(response, samplePdf(POSTURE_STANDARD), 'application/pdf')
  }
  // The path begins with a slash, so the first piece is empty and skipped: "/votes/7" gives
  // "votes" and "7".
  const [, kind = '', id = ''] = path.split('/')
  // Own keys only, or a path such as "/toString" would call an inherited method as a builder.
  const document = Object.hasOwn(documents, kind) ? documents[kind]!(id) : undefined
  if (!document) return sendJson(response, 'There is no such document', 404)
  const rows = document.rows.map(
    (cells) => `<tr>${cells.map((cell) => `<td>${cell}</td>`).join('')}</tr>`,
  )
  send(
    response,
    `<!doctype html><html lang="zh-CN"><meta name="viewport" content="width=device-width"><title>${document.title}</title><style>${STYLE}</style><h1>${document.title}</h1><table>${rows.join('')}</table>`,
    'text/html; charset=utf-8',
  )
}
