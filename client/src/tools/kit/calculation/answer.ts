/** The whole content of a worker's file: it runs this calculation for the page. */
export function answer<I, R>(sum: (input: I) => R) {
  globalThis.onmessage = ({ data }: MessageEvent<I>) => globalThis.postMessage(sum(data))
}
