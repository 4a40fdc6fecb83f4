import type { ImportRow } from './importRow'
import { type CsvParseResult, parseBrokerCsv } from './parseBrokerCsv'

export interface CsvFile {
  bytes: Uint8Array
  parsed: CsvParseResult
}

/** Smaller files are read before a worker would have started. */
const LARGE_BYTES = 250_000

function parseBesidePage(bytes: Uint8Array, signal: AbortSignal) {
  const worker = new Worker(new URL('./csvWorker.ts', import.meta.url), { type: 'module' })
  return new Promise<CsvParseResult>((resolve, reject) => {
    const rows: ImportRow[] = []
    worker.onmessage = ({ data }: MessageEvent<ImportRow[] | Omit<CsvParseResult, 'rows'>>) => {
      if (Array.isArray(data)) rows.push(...data)
      else resolve({ ...data, rows })
    }
    worker.onerror = reject
    signal.addEventListener('abort', reject)
    worker.postMessage(bytes)
  }).finally(() => worker.terminate())
}

/** Throws for a file that the device doesn't hand over. */
export async function readCsvFile(file: File, signal: AbortSignal): Promise<CsvFile> {
  const bytes = new Uint8Array(await file.arrayBuffer())
  if (file.size > LARGE_BYTES) {
    try {
      return { bytes, parsed: await parseBesidePage(bytes, signal) }
    } catch {
      // No worker can start in a page that was opened from a file, as in the desktop shell: the page reads the CSV
      // itself.
      signal.throwIfAborted()
    }
  }
  return { bytes, parsed: parseBrokerCsv(bytes) }
}
