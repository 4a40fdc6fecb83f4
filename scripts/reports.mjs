// Counts the tests in the runners' reports, and adds a failure for a runner that broke.

/** @typedef {{ passed: number, failed: number, skipped: number }} Counts */

/**
 * A run that ended badly without a failed test to show for it is a failure too.
 * @param {Counts} counts @param {number} code @returns {Counts}
 */
const withCrash = (counts, code) => (code !== 0 && counts.failed === 0 ? { ...counts, failed: 1 } : counts)

/** Vitest's JSON. @param {any} report null when it wrote none @param {number} code @returns {Counts} */
export function countUnitTests(report, code) {
  if (!report) return { passed: 0, failed: 1, skipped: 0 }
  // A file that can't be loaded has no tests that could fail, so it is counted here.
  const brokenFiles = report.testResults.filter(
    (/** @type {any} */ file) =>
      file.status === 'failed' &&
      !file.assertionResults.some((/** @type {any} */ t) => t.status === 'failed'),
  )
  return withCrash(
    {
      passed: report.numPassedTests,
      failed: report.numFailedTests + brokenFiles.length,
      skipped: report.numPendingTests + report.numTodoTests,
    },
    code,
  )
}

/**
 * What went wrong at first in tests that passed when they were tried again: Vitest itself doesn't print it.
 * @param {any} report Vitest's JSON @returns {string}
 */
export const firstFailures = (report) =>
  (report?.testResults ?? [])
    .flatMap((/** @type {any} */ file) =>
      file.assertionResults
        .filter((/** @type {any} */ test) => test.status === 'passed' && test.failureMessages.length > 0)
        .map(
          (/** @type {any} */ test) =>
            `Passed only at the second try: ${file.name} › ${test.fullName}\n${test.failureMessages.join('\n')}`,
        ),
    )
    .join('\n\n')

/** Playwright's JSON. @param {any} report null when it wrote none @param {number} code @returns {Counts} */
export function countBrowserTests(report, code) {
  if (!report) return { passed: 0, failed: 1, skipped: 0 }
  const { expected, flaky, unexpected, skipped } = report.stats
  return withCrash({ passed: expected + flaky, failed: unexpected + report.errors.length, skipped }, code)
}

/** The last line of a test run. @param {Counts[]} counts */
export function summary(counts) {
  const sum = (/** @type {keyof Counts} */ key) => counts.reduce((all, one) => all + one[key], 0)
  const skipped = sum('skipped') > 0 ? `, ${sum('skipped')} skipped` : ''
  return `${sum('passed')} passed, ${sum('failed')} failed${skipped}`
}

/** @typedef {import('./progress.mjs').Progress} Progress */

/** The progress of a runner, in one line. @param {string} name @param {Progress} progress */
export function describeProgress(name, { done, total, failed }) {
  if (total === 0) return `${name} start`
  return `${name}: ${done} of ${total} done${failed.length > 0 ? `, ${failed.length} failed` : ''}`
}

/** What a runner that had to be ended leaves behind: its own report is lost. @param {string} name @param {string} ended @param {Progress} progress */
export function describeEnd(name, ended, { done, total, running, failed }) {
  /** @param {string} title @param {string[]} names */
  const list = (title, names) => (names.length > 0 ? [title, ...names.map((one) => `  ${one}`)] : [])
  return [
    `The ${name} were ended ${ended}, with ${done} of ${total} done.`,
    ...list('Not finished by then:', running),
    ...list('Failed before:', failed),
  ].join('\n')
}
