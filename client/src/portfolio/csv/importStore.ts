import type { Language } from '../../lib/language'
import { createStore } from '../../lib/store'
import { onWindowEvent } from '../../services/windowEvents'
import { registerOpenModal } from '../../state/openModals/openModals'
import type { Holding } from '../../state/portfolio/types'
import type { CsvImportLogEntry, Say } from './importRows'
import { TEXTS } from './importTexts'
import type { CsvFile } from './read/readCsvFile'

/** Null once the portfolio's holdings are such that it isn't true any more. */
export type Remark = (language: Language, holdings: readonly Holding[]) => string | null

/** What the person reads after an import. */
export interface CsvImportResult {
  /** Holdings that were added, cash included. */
  success: number
  fail: number
  encoding: string
  linesFound: number
  firstLine: string
  /** What the person has to know without opening the details. */
  remarks: readonly Remark[]
  /** What became of each row. */
  log: readonly CsvImportLogEntry[]
}

export interface CsvImportState {
  /** The portfolio that the import is about; null for what is told above any of them. */
  portfolioId: string | null
  /** Stops the import that is going on; null without one. */
  running: AbortController | null
  progress: { current: number; total: number } | null
  /** Every row is done, and only exchange rates are missing. */
  awaitsRates: boolean
  /** Read, and waiting for an answer: shall it replace the portfolio? */
  question: CsvFile | null
  result: CsvImportResult | null
  /** A file whose layout isn't known. */
  unknownFile: CsvFile | null
}

const NOTHING: CsvImportState = {
  portfolioId: null,
  running: null,
  progress: null,
  awaitsRates: false,
  question: null,
  result: null,
  unknownFile: null,
}

/** Kept outside the panel: the import goes on while the person looks at a calculator. */
export const csvImport = createStore(NOTHING)

/** How long an unanswered question or a result may hold back the reload for a new version. */
const READING_MS = 60_000

let release: (() => void) | null = null
let readingTimer: ReturnType<typeof setTimeout> | undefined

function letGo() {
  release?.()
  release = null
}

// As with an open dialog, a new version must not reload the page now: the import, or its unread result, would be lost.
csvImport.subscribe(() => {
  const { running, question, result, unknownFile } = csvImport.get()
  clearTimeout(readingTimer)
  if (!running && !question && !result && !unknownFile) return letGo()
  release ??= registerOpenModal('csv-import')
  if (!running) readingTimer = setTimeout(letGo, READING_MS)
})

type FileTrouble = 'tooLarge' | 'unreadable' | 'interrupted' | 'empty' | 'noPositions'

export const aboutFile =
  (trouble: FileTrouble): Say =>
  (language) =>
    TEXTS[language][trouble]

/** The result for a file that couldn't be read. */
export const fileFailure = (trouble: FileTrouble): CsvImportResult => ({
  success: 0,
  fail: 0,
  encoding: '?',
  linesFound: 0,
  firstLine: '',
  remarks: [aboutFile(trouble)],
  log: [],
})

/** Shows this state in place of the former one. */
export const showImport = (shown: Partial<CsvImportState>) => csvImport.set({ ...NOTHING, ...shown })

export const forgetImport = () => showImport({})

/**
 * The rows that are done are added, unless the portfolio was to be replaced. While exchange rates are missing, nothing is:
 * the costs would stay wrong.
 */
export function cancelImport() {
  const { running, awaitsRates } = csvImport.get()
  forgetImport()
  running?.abort(awaitsRates ? 'discard' : undefined)
}

onWindowEvent('talvo-portfolios-left', () => {
  const { running, question } = csvImport.get()
  // It is told above any portfolio: the one that was meant may not be here any more.
  showImport(running || question ? { result: fileFailure('interrupted') } : {})
  running?.abort('discard')
})
