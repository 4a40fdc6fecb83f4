import { expect, it } from 'vitest'
import { cleanAttribute, cleanEvent, scrubPii } from './privacy'

it('removes personal data from an error report', () => {
  const id = '123E4567-e89b-12d3-a456-426614174000'
  expect(scrubPii(`a.b+c@mail.example.ca failed for ${id}: {"accountName" : "Ada's RRSP","n":1}`)).toBe(
    '[EMAIL] failed for [UUID]: {"accountName":"[REDACTED]","n":1}',
  )
  expect([scrubPii(''), scrubPii(undefined)]).toEqual(['', undefined])
})

it('sends no token of an e-mailed link, wherever an address hides', () => {
  const link = 'https://talvo.example/auth/confirm?token_hash=SECRET#SECRET'
  const cleaned = cleanEvent({
    event: '$pageview',
    $set_once: { $initial_current_url: link },
    properties: {
      $pathname: 'auth/confirm?token_hash=SECRET',
      $session_entry_url: link,
      $set: { deep: [{ came_from: link }] },
      $elements_chain: `a:href="/auth/confirm?token_hash=SECRET"nth-child="2"text="Pay \\"$1,250\\""`,
      $el_text: 'Pay $1,250',
      $exception_list: [{ value: `ada@example.ca could not open ${link} twice` }],
      $exception_stack_trace_raw: [{ at: 'ada@example.ca' }],
      said: `no [talvo.example/auth/confirm?token_hash=SECRET], error #418`,
      question: 'Which one? 2 of 3',
      count: 3,
    },
  })
  const page = 'https://talvo.example/auth/confirm'
  expect(cleaned).toEqual({
    event: '$pageview',
    $set_once: { $initial_current_url: page },
    properties: {
      $pathname: 'auth/confirm',
      $session_entry_url: page,
      $set: { deep: [{ came_from: page }] },
      $elements_chain: `a:href="/auth/confirm"nth-child="2"text="Pay \\"$0,000\\""`,
      $el_text: 'Pay $0,000',
      $exception_list: [{ value: `[EMAIL] could not open ${page} twice` }],
      $exception_stack_trace_raw: '[{"at":"[EMAIL]"}]',
      said: 'no [talvo.example/auth/confirm error #418',
      question: 'Which one? 2 of 3',
      count: 3,
    },
  })
})

it.each([
  ['href', 'https://talvo.example/auth/confirm?token_hash=SECRET#main', 'https://talvo.example/auth/confirm'],
  ['title', 'Total: $1,250', 'Total: $0,000'],
  ['aria-valuetext', '1 250 $', '0 000 $'],
  ['class', 'col-2', 'col-2'],
])('leaves nothing private in what a recording keeps of an element: %s', (name, value, kept) => {
  expect(cleanAttribute(name, value)).toBe(kept)
})
