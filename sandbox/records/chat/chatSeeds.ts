import { clubOf } from '../clubs.ts'
import { avatar, photo } from '../pictures.ts'
import { table } from '../table.ts'

/** The card by which a member shows their measurements. */
const healthCard = (id: number, user_nickname: string) =>
  JSON.stringify([
    10003,
    id,
    '我的体测报告',
    '/pictures/report_2.png',
    0,
    '',
    JSON.stringify({ id, user_nickname, avatar: avatar(id, 1) }),
  ])

/** Chats of the demo member: minutes ago | from | to, "g" before a club's group | type | content | extra. */
const MESSAGES = `
5760|2|1|0|下周三的双打还差一个人，来不来？|
5752|1|2|0|来！几点？|
5750|2|1|0|晚上七点，老地方|
5749|2|1|3|翎动羽毛球馆|[30.01602,122.10687]
5740|1|2|0|收到，我带球|
2890|2|1|0|今天打得过瘾，下次叫上小周|
2885|1|2|0|好呀，他反手进步好大|
2880|2|1|5|分享|${healthCard(2, '老船长阿海')}
2879|2|1|0|昨天量的，你也去测一个|
1500|2|1|1|${photo('badminton', 3)}|[800,500]
1499|2|1|0|新拍子到了，你看看|
1490|1|2|0|颜值可以啊，多少磅？|
1488|2|1|0|26 磅，手感刚好|
45|2|1|0|周六早上的场地我约到了|
44|2|1|0|八点开始，别睡过头 😄|
4300|1|8|0|陈教练，我想从零开始练体能|
4290|8|1|0|没问题，先说说您平时的运动习惯？|
4280|1|8|0|一周跑两次，每次五公里左右|
4270|8|1|0|基础不错，可以先从核心力量开始，每周加一次训练|
1600|8|1|5|分享|[2,3,"翎动羽毛球馆","${photo('badminton', 1)}",0,""]
1598|8|1|0|周末可以在这里上体验课|
3200|5|1|0|山上的杜鹃开了，周日去徒步吗？|
3190|1|5|0|这周有比赛，下周一定去！|
3185|5|1|0|那给你留个名额|
9000|10|1|0|环岛路线我发群里了|
8990|1|10|0|看到了，爬升有点狠|
2000|3|g1|0|明早六点，海滨公园东门集合|
1990|6|g1|0|收到 ✅|
1985|1|g1|0|我会晚到五分钟，你们先热身|
620|9|g1|0|今天配速 6 分整，大家辛苦了|
600|12|g1|1|${photo('running', 2)}|[800,500]
75|3|g1|0|周四改到滨海路起跑，注意别走错|
3000|10|g3|0|本周六环岛 86 公里，报名接龙|
2990|1|g3|0|1. 澜小翎|
2980|14|g3|0|2. 石头剪刀布|
1300|24|g8|0|周末裁判员培训的通知已发，请查收邮件|
`

/** Oldest first, numbered from 1. */
export const seedMessages = () =>
  table(MESSAGES)
    .sort(([one], [other]) => Number(other) - Number(one))
    .map(([minutes, from, to, type, content, extra], index) => ({
      id: index + 1,
      from_id: Number(from),
      to_id: to!.startsWith('g') ? 0 : Number(to),
      group_id: to!.startsWith('g') ? Number(clubOf(Number(to!.slice(1))).im_group_id) : 0,
      message_type: Number(type),
      content: content!,
      extra: extra ? (JSON.parse(extra) as unknown[]) : [],
      create_time: Math.floor(Date.now() / 1000) - Number(minutes) * 60,
    }))

/** How the demo member keeps some chats, by the other side's id; in the others everything is read. */
export const seedHabits: Record<number, { unread?: number; nickname?: string; muted?: true }> = {
  2: { unread: 2 },
  5: { unread: 1 },
  8: { unread: 1, nickname: '陈教练（体能）' },
  9001: { unread: 1 },
  9003: { unread: 1 },
  9008: { unread: 1, muted: true },
}
