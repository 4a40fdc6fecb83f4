import {
  type CsvWaitlistRequestWire,
  type CsvWaitlistWire,
  MAX_BROKER_LENGTH,
} from '../../data/wire/waitlist'
import type { Language } from '../../lib/language'
import { isRecord } from '../../lib/record'
import { apiFetch } from '../../services/backend/apiFetch'
import { decodeCsvBytes } from './read/decodeCsvBytes'
import type { CsvFile } from './read/readCsvFile'
import { redactSensitiveTokens } from './redactSensitiveTokens'
import { TEXTS } from './waitlistTexts'

export const POPULAR_BROKERS = [
  'Wealthsimple Cash',
  'TD Direct Investing',
  'RBC Direct Investing',
  'BMO InvestorLine',
  "CIBC Investor's Edge",
  'Disnat',
  'National Bank Direct Brokerage',
  'Scotia iTRADE',
  'Robinhood',
  'Fidelity',
  'Charles Schwab',
]

export const MAX_DETAILS_LENGTH = 500
const PREVIEW_LINES = 6
const FIRST_LINE_LENGTH = 120

export interface WaitlistWish {
  email: string
  broker: string
  details: string
  sharesFile: boolean
}

const isEmail = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text.trim())

export const isCompleteWish = ({ email, broker }: WaitlistWish) =>
  isEmail(email) && broker.trim() !== '' && broker.trim().length <= MAX_BROKER_LENGTH

/** The beginning of a shared file as we get to see it, without account numbers. */
export const redactedPreview = ({ bytes }: CsvFile) =>
  redactSensitiveTokens(decodeCsvBytes(bytes).text.split('\n', PREVIEW_LINES).join('\n').slice(0, 2000))

function requestFor({ bytes, parsed }: CsvFile, wish: WaitlistWish): CsvWaitlistRequestWire {
  const { text } = decodeCsvBytes(bytes)
  // Account numbers are removed before the line is cut: half a number would not be recognised.
  const [firstLine = ''] = text.trimStart().split('\n', 1)
  return {
    email: wish.email.trim(),
    broker_guess: wish.broker.trim(),
    file_size_bytes: bytes.length,
    file_first_line: redactSensitiveTokens(firstLine.trim()).slice(0, FIRST_LINE_LENGTH),
    file_encoding: parsed.encoding,
    sanitized_file: wish.sharesFile ? redactSensitiveTokens(text) : null,
    user_details: wish.details.trim() || null,
  }
}

/** Returns how many others wait and the note that was kept, or why it failed. */
export async function submitCsvWaitlist(
  file: CsvFile,
  wish: WaitlistWish,
  language: Language,
): Promise<{ peers: number; note: string | null } | { error: string }> {
  try {
    const answer = await apiFetch('/csv-waitlist', {
      method: 'POST',
      json: requestFor(file, wish),
      errorContext: 'csv_import',
    })
    if (!answer.ok) return { error: answer.error.message }
    const kept: { [K in keyof CsvWaitlistWire]?: unknown } = isRecord(answer.data) ? answer.data : {}
    return {
      peers: typeof kept.peers_waiting === 'number' ? kept.peers_waiting : 0,
      note: typeof kept.user_details_saved === 'string' ? kept.user_details_saved : null,
    }
  } catch (failure) {
    console.error('[csv-waitlist]', failure)
    return { error: TEXTS[language].unexpected }
  }
}
