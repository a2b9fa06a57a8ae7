import * as constants from '@/common/constants'
import { content } from './wrapper/content'
import * as dates from './wrapper/dates'
import { navigation } from './wrapper/navigation'
import { prompts } from '@/common/tool/prompts'
import { storePath } from './wrapper/storePath'
import * as texts from '@/values/texts'
import * as values from '@/values/checks'

/** The helpers that services and pages share, used as they are, without an instance. */
export const Wrapper = {
  ...constants,
  ...values,
  ...dates,
  ...texts,
  ...content,
  ...prompts,
  ...navigation,
  ...storePath,

  /** The headers of a request that goes past the request clients. */
  get Headers(): Record<string, string> {
    return {
      'XX-Token': content.getToken(),
      'XX-Device-Type': content.getCurrentPlatform(),
      'XX-Api-Version': '1.0.0',
    }
  },
}
