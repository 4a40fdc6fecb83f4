import { parseBrokerCsv } from './parseBrokerCsv'

const ROWS_AT_ONCE = 5000

// Reads a large file while the page goes on answering: also the rows come in parts, since the page unpacks them.
addEventListener('message', ({ data }: MessageEvent<Uint8Array>) => {
  const { rows, ...facts } = parseBrokerCsv(data)
  for (let start = 0; start < rows.length; start += ROWS_AT_ONCE) {
    postMessage(rows.slice(start, start + ROWS_AT_ONCE))
  }
  postMessage(facts)
})
