/*
 * Answers with the same weather for any place, repeating the province and city it was asked about.
 */
import { jsonService } from './service.ts'

export const weather = jsonService({
  '': (call) => ({
    code: 1,
    msg: '成功',
    data: {
      province: call.text('province'),
      city: call.text('city'),
      weather: '晴',
      temperature: 22,
      wind: '东南风 3 级',
      humidity: 64,
    },
  }),
})
