import { expect, test } from 'vitest'
import { countBrowserTests, countUnitTests, describeEnd, firstFailures, summary } from './reports.mjs'

const unit = (changes: object) => ({
  numPassedTests: 5,
  numFailedTests: 0,
  numPendingTests: 0,
  numTodoTests: 0,
  testResults: [],
  ...changes,
})
const browser = (stats: object, errors: object[] = []) => ({
  stats: { expected: 3, flaky: 0, unexpected: 0, skipped: 0, ...stats },
  errors,
})
const failedFile = (...statuses: string[]) => ({
  status: 'failed',
  assertionResults: statuses.map((status) => ({ status })),
})

test.each([
  ['all is well', countUnitTests(unit({}), 0), '5 passed, 0 failed'],
  ['a test is left out', countUnitTests(unit({ numTodoTests: 1 }), 0), '5 passed, 0 failed, 1 skipped'],
  [
    'one test fails, and another file cannot be loaded',
    countUnitTests(
      unit({ numFailedTests: 1, testResults: [failedFile('passed', 'failed'), failedFile()] }),
      1,
    ),
    '5 passed, 2 failed',
  ],
  ['an error comes from outside the tests', countUnitTests(unit({}), 1), '5 passed, 1 failed'],
  ['the runner breaks before its report', countUnitTests(null, 0), '0 passed, 1 failed'],
  ['a browser test fails', countBrowserTests(browser({ unexpected: 2 }), 1), '3 passed, 2 failed'],
  [
    'a browser test has a mistake',
    countBrowserTests(browser({ expected: 0 }, [{}]), 1),
    '0 passed, 1 failed',
  ],
  ['the browser is ended in the middle', countBrowserTests(browser({}), 143), '3 passed, 1 failed'],
])('when %s', (_, counts, line) => {
  expect(summary([counts])).toBe(line)
})

test('only a test that passed at the second try is told with its first failure', () => {
  const result = (status: string, ...failureMessages: string[]) => ({
    status,
    failureMessages,
    fullName: status,
  })
  const assertionResults = [result('passed'), result('failed', 'no'), result('passed', 'too slow')]
  const told = firstFailures({ testResults: [{ name: 'a.test.ts', assertionResults }] })
  expect(told).toBe('Passed only at the second try: a.test.ts › passed\ntoo slow')
  expect(firstFailures(null)).toBe('')
})

test('a runner that was ended leaves the names of what was running and of what had failed', () => {
  const progress = { done: 5, total: 9, running: ['loops.test.ts'], failed: ['wrong.test.ts'] }
  const lines = describeEnd('unit test files', 'after 60 minutes in all', progress).split('\n')
  expect(lines).toEqual([
    'The unit test files were ended after 60 minutes in all, with 5 of 9 done.',
    'Not finished by then:',
    '  loops.test.ts',
    'Failed before:',
    '  wrong.test.ts',
  ])
})
