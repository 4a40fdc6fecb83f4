// A reporter for both test runners. It tells the command that started them how many tests are done, and which are
// running.

/** @typedef {{ done: number, total: number, running: string[], failed: string[] }} Progress */

export default class ProgressReporter {
  /** @type {Progress} */
  #progress = { done: 0, total: 0, running: [], failed: [] }

  /** @param {string} name */
  #start(name) {
    this.#progress.running.push(name)
    process.send?.(this.#progress)
  }

  /** @param {string} name @param {boolean} isFailed */
  #end(name, isFailed) {
    const { running, failed } = this.#progress
    running.splice(running.indexOf(name), 1)
    if (isFailed) failed.push(name)
    this.#progress.done += 1
    process.send?.(this.#progress)
  }

  // For Vitest: counts files, since it runs hundreds of tests a minute.
  onTestRunStart(/** @type {unknown[]} */ files) {
    this.#progress.total = files.length
  }
  onTestModuleStart(/** @type {any} */ file) {
    this.#start(file.relativeModuleId)
  }
  onTestModuleEnd(/** @type {any} */ file) {
    this.#end(file.relativeModuleId, file.state() === 'failed')
  }

  // For Playwright: counts single tests.
  onBegin(/** @type {unknown} */ _config, /** @type {any} */ suite) {
    this.#progress.total = suite.allTests().length
  }
  onTestBegin(/** @type {any} */ test) {
    this.#start(test.titlePath().slice(2).join(' › '))
  }
  onTestEnd(/** @type {any} */ test) {
    this.#end(test.titlePath().slice(2).join(' › '), test.outcome() === 'unexpected')
  }
}
