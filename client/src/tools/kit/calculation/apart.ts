/** A calculation that runs outside the page's thread, so that typing and scrolling stay smooth. */
export interface SumApart<I, R> {
  /** Undefined if the result wasn't wanted any more when its turn came. */
  run: (input: I, isWanted: () => boolean) => Promise<R | undefined>
}

const IDLE_MS = 30_000

/**
 * `start` makes the worker, whose file hands the same function to `answer`. `load` fetches that function for a browser
 * that refuses workers, or a moment at which the worker's file can't be had.
 */
export function apart<I, R>(start: () => Worker, load: () => Promise<(input: I) => R>): SumApart<I, R> {
  let worker: Worker | undefined
  let idle: ReturnType<typeof setTimeout> | undefined
  let turn: Promise<unknown> = Promise.resolve()

  const stop = () => {
    worker?.terminate()
    worker = undefined
  }

  async function calculate(input: I): Promise<R> {
    clearTimeout(idle)
    try {
      const current = (worker ??= start())
      return await new Promise<R>((resolve, reject) => {
        current.onmessage = ({ data }: MessageEvent<R>) => resolve(data)
        current.onerror = reject
        current.onmessageerror = reject
        current.postMessage(input)
      })
    } catch {
      stop()
      return (await load())(input)
    } finally {
      idle = setTimeout(stop, IDLE_MS)
    }
  }

  return {
    run(input, isWanted) {
      // One at a time: a calculation whose input has changed before its turn is never started.
      const result = turn.then(() => (isWanted() ? calculate(input) : undefined))
      turn = result.catch(() => undefined)
      return result
    },
  }
}
