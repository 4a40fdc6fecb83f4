import { haptic } from '../../services/hosts/haptics'
import { tickerService } from '../../services/market/tickerService'
import { readCachedRates } from '../../state/exchangeRates/cachedRates'
import type { RatesMap } from '../../state/exchangeRates/types'
import type { PortfolioContextValue } from '../../state/portfolio/portfolioContext'
import type { PriceViewer } from '../../state/portfolio/priceForViewer'
import { collectRows, inAccounts, withNamedDebts } from './importRows'
import { aboutFile, type CsvImportState, csvImport, fileFailure, showImport } from './importStore'
import { type CsvFile, readCsvFile } from './read/readCsvFile'

const MAX_FILE_BYTES = 5 * 1024 * 1024

/** Where an import goes, as it is when the file is chosen: the person may turn to another portfolio meanwhile. */
export interface ImportTarget {
  portfolioId: string
  /** The accounts that have a holding. */
  accounts: ReadonlySet<string>
  beginImport: PortfolioContextValue['beginImport']
  rates: RatesMap
  viewer: PriceViewer
}

/** Starts an import. One that was stopped shows nothing any more, whichever import has begun since. */
function begin(portfolioId: string) {
  const running = new AbortController()
  csvImport.get().running?.abort()
  showImport({ portfolioId, running })
  return {
    signal: running.signal,
    show(shown: Partial<CsvImportState>) {
      if (!running.signal.aborted) showImport({ portfolioId, ...shown })
    },
    progress: (current: number, total: number) =>
      showImport({ portfolioId, running, progress: { current, total } }),
  }
}

export async function chooseCsvFile(file: File, target: ImportTarget) {
  const run = begin(target.portfolioId)
  if (file.size > MAX_FILE_BYTES) return run.show({ result: fileFailure('tooLarge') })
  let read: CsvFile
  try {
    read = await readCsvFile(file, run.signal)
  } catch {
    return run.show({ result: fileFailure('unreadable') })
  }
  if (run.signal.aborted) return
  const { error, fingerprint, rows } = read.parsed
  if (!error && fingerprint.format === 'unknown') {
    haptic('reject')
    run.show({ unknownFile: read })
  } else if (error || rows.length === 0 || target.accounts.size === 0) await runCsvImport(read, false, target)
  else run.show({ question: read })
}

/**
 * Collects all rows first and writes once: whatever happens on the way, a portfolio is replaced completely or not at
 * all.
 */
export async function runCsvImport({ parsed }: CsvFile, replace: boolean, target: ImportTarget) {
  const { portfolioId, viewer } = target
  const { encoding, linesFound, firstLine, error, fingerprint } = parsed
  const rows = inAccounts(parsed.rows, target.accounts)
  const { signal, show, progress } = begin(portfolioId)
  const importHoldings = target.beginImport(portfolioId)
  const onRow = (current: number) => {
    if (!signal.aborted) progress(current, rows.length)
  }
  const { log, purchases, liabilities, failed } = await collectRows(
    rows,
    {
      getQuote: tickerService.getQuote,
      viewer,
      /** The latest ones: a cost that was converted with an estimate would stay wrong. */
      get rates() {
        return readCachedRates()?.rates ?? target.rates
      },
    },
    signal,
    onRow,
  )

  const mayWrite = signal.aborted ? !replace && signal.reason !== 'left' : true
  if (mayWrite && purchases.length + liabilities.length > 0) {
    const isOwnExport = fingerprint.format === 'talvo'
    importHoldings({ purchases, liabilities: isOwnExport ? null : liabilities, replace })
  }
  if (signal.aborted) return
  haptic(purchases.length > 0 ? 'confirm' : 'reject')
  const accounts = [
    ...(replace ? [] : target.accounts),
    ...purchases.flatMap(({ accountName }) => accountName ?? []),
  ]
  const told = rows.length > 0 ? withNamedDebts(log, accounts) : [aboutFile(error ? 'empty' : 'noPositions')]
  show({ result: { success: purchases.length, fail: failed, encoding, linesFound, firstLine, log: told } })
}
