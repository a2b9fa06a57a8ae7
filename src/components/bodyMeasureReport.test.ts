// @vitest-environment happy-dom
import { createApp, h, reactive } from 'vue'
import { expect, it, vi } from 'vitest'
import { request } from '@/common/request'
import bodyMeasureReport from './bodyMeasureReport.vue'

it('shows nobody the results of the person who was chosen before', async () => {
  const answers: Record<number, () => void> = {}
  vi.spyOn(request, 'get').mockImplementation((_url, values) => {
    const { student_id } = values!
    const component = { record: {}, state: {}, component: { bmi: student_id }, adjust: {} }
    const answer = { statusCode: 200, header: {}, data: { code: 1, msg: '', data: { component } } }
    return new Promise((resolve) => (answers[student_id] = () => resolve(answer as never)))
  })
  const onGetBMI = vi.fn()
  const props = reactive({ userId: 7, idType: 2, onGetBMI })
  const app = createApp({ render: () => h(bodyMeasureReport, { ...props }) })
  app.config.globalProperties.sheetLayer = () => document.body
  app.component('Icon', { render: () => null })
  app.mount(document.createElement('div'))

  props.userId = 8
  await vi.waitFor(() => expect(answers[8]).toBeDefined())
  answers[8]!()
  await vi.waitFor(() => expect(onGetBMI).toHaveBeenCalledWith(8))
  answers[7]!()
  await new Promise((done) => setTimeout(done))
  expect(onGetBMI).toHaveBeenCalledTimes(1)
  app.unmount()
})
