import { reactive } from 'vue'

/** What the page asks the runner; it stays until a button answers it or the page takes it back. */
export interface Question {
  name: string
  message: string
  cancelText?: string
  confirmText?: string
  /** It has one button only. */
  isNotice?: boolean
  cancel?(): void
  confirm?(): void
}

export function runQuestions() {
  const questions = reactive({
    open: [] as Question[],
    ask(question: Question) {
      questions.takeBack(question.name)
      questions.open.push(question)
    },
    takeBack(name: string) {
      questions.open = questions.open.filter((question) => question.name !== name)
    },
    answer(question: Question, way: 'cancel' | 'confirm') {
      questions.takeBack(question.name)
      question[way]?.()
    },
  })
  return questions
}
