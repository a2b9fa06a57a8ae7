const listed = (names: string) => new Set(names.split(/\s+/))

/** Fields end in one of these words: `card_id`, `join_status`, `price`. */
const LAST_WORDS = listed(
  `id type status state role sex num count quantity total times price distance max min mins hour hours
  days limit quota stock sales sold fav like likes fans views point points score steps people rank discount`,
)

/** Or begin with one: `is_buy`, `count_like`. */
const FIRST_WORDS = listed('is has can count')

/** Fields that are written in one word, or whose words tell nothing. */
const NAMES = listed(
  `achievementnum actiontype againaply allnum alreadycheck alreadyget articletype bindid cardid
  collection collects daynum dynamicnum env_device evaluatelistnum face_valid follow foucs
  goodsdetailtype goodsid goodstype hadtime in_club in_month infotype Interrelation joinstatus
  light mediatype MemberSaidButton memberspeaknum mourning nownum opinion optype order orderid
  orientate outside overdue paytype payType people_number performancenum pid readmaillnum readnum
  refundid refundtype remain_number roletype rownum shareid shopdetailtype shopid sporttimeid
  starter sumnum supervip thumbsup topicid touserid uid userid validdays venueid venuemumbernum
  visitor zqid`,
)

/** Whether the app compares a field of an answer, or counts with it. */
export function isCounted(name: string): boolean {
  const words = name.split('_')
  return (
    NAMES.has(name) ||
    LAST_WORDS.has(words.at(-1)!) ||
    (words.length > 1 && FIRST_WORDS.has(words[0]!))
  )
}
