/*
 * Serves the help pages in three steps: the categories of a venue, the questions of a category,
 * and the answer to one question.
 */
import { answers, refuse } from '../answers.ts'
import { helpCategories, helpQuestions } from '../records/help.ts'

export default answers({
  main: {
    '/user/help/sortList': (call) => {
      const venue_id = call.number('venue_id')
      return helpCategories.filter((category) => category.venue_id === venue_id)
    },
    '/user/help/questionList': (call) => {
      const category = call.number('cate_id')
      const questions = helpQuestions.filter(({ cate_id }) => cate_id === category)
      // The list leaves the answers out; they are fetched one at a time by the detail call.
      return call.rows(questions, 20).map(({ id, title }) => ({ id, title }))
    },
    '/user/help/questionDetail': (call) => {
      const wanted = call.number('id', '请选择问题')
      const question = helpQuestions.find(({ id }) => id === wanted)
      // Only a missing question is refused, as an empty answer would pass the ?? unchanged.
      return question?.answer ?? refuse('该问题已下架')
    },
  },
})
