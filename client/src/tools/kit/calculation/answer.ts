/** All that the file of a worker does: it does this sum for the page. */
export function answer<I, R>(sum: (input: I) => R) {
  globalThis.onmessage = ({ data }: MessageEvent<I>) => globalThis.postMessage(sum(data))
}
