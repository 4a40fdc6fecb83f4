import { parseBrokerCsv } from './parseBrokerCsv'

const ROWS_AT_ONCE = 5000

// Reads a large file while the page stays responsive. The rows are sent in parts, since the page has to unpack them.
addEventListener('message', ({ data }: MessageEvent<Uint8Array>) => {
  const { rows, ...facts } = parseBrokerCsv(data)
  for (let start = 0; start < rows.length; start += ROWS_AT_ONCE) {
    postMessage(rows.slice(start, start + ROWS_AT_ONCE))
  }
  postMessage(facts)
})
