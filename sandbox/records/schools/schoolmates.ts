import { table } from '../table.ts'

/** member|school|name|sex|college|class */
const ROWS = `
1|1|林澜|2|海洋科学学院|海洋2班
4|1|方锐|1|体育学院|体教1班
6|1|郑一鸣|1|船舶工程学院|轮机1班
9|1|沈夜|2|海洋科学学院|海洋2班
13|1|叶青|2|海洋科学学院|海洋1班
15|1|宁安|2|经济管理学院|会计3班
17|1|季晨|2|海洋科学学院|海洋2班
18|1|冯筝|1|船舶工程学院|轮机1班
21|1|江鸥|2|体育学院|体教1班
23|1|唐芒|2|经济管理学院|会计3班
26|1|何滨|1|海洋科学学院|海洋1班
29|1|包小川|2|体育学院|体教2班`

/** Who studies where, as the schools' registers begin. */
export const schoolmates = table(ROWS).map(
  ([member, school, username, sex, college_name, class_name]) => ({
    member_id: Number(member),
    school_id: Number(school),
    username: username!,
    sex: Number(sex),
    college_name: college_name!,
    class_name: class_name!,
  }),
)
