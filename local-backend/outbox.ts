import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

export interface Message {
  to: string
  subject: string
  preview?: string
  body: string
  /** The page that mail programs show. */
  html: string
  /** Also printed, so that nobody has to look for the file. */
  link?: string
  /** The account that asked for it, as long as it isn't certain that the address is theirs. */
  account?: string
}

export interface Outbox {
  /** Returns false if nobody may write to this address. */
  send(message: Message): boolean
  mayWriteTo(address: string): boolean
  /** All e-mails, the oldest first. */
  read(): string[]
  /** When each was sent, in the same order. */
  dates(): string[]
  /** The first lines of those that belong to one of these accounts or addresses. */
  headsOf(owners: ReadonlySet<string>): Record<string, string>[]
  forget(owners: ReadonlySet<string>): void
}

/** Reads the headers, such as "To" and "Date". The message begins after the first empty line. */
const headOf = (text: string): Record<string, string> =>
  Object.fromEntries(
    (text.split('\n\n')[0] ?? '').split('\n').map((line) => line.split(/: (.*)/).slice(0, 2)),
  )

const htmlOf = (textFile: string) => textFile.replace(/txt$/, 'html')

interface OutboxSettings {
  folder: string
  now: () => number
  log: (line: string) => void
  isSuppressed: (address: string) => boolean
  onBounce: (address: string) => void
}

/** The domain ".invalid" exists nowhere, so an e-mail to it bounces. */
const UNREACHABLE = /[@.]invalid$/i

/** Reads the date from a file name: "2026-03-07T14-05-00-000Z-…" was sent at 14:05. */
const dateOfName = (name: string) => name.slice(0, 24).replace(/T(..)-(..)-(..)-/, 'T$1:$2:$3.')

/**
 * Stores e-mails as files instead of sending them: one with the text, one with the HTML. Only their owner can read
 * them.
 */
export function openOutbox({ folder, now, log, isSuppressed, onBounce }: OutboxSettings): Outbox {
  let sent = 0
  const names = () => {
    try {
      return readdirSync(folder)
        .filter((name) => name.endsWith('.txt'))
        .sort()
    } catch {
      return []
    }
  }
  const files = () => {
    try {
      return names().map((name) => ({
        path: join(folder, name),
        text: readFileSync(join(folder, name), 'utf8'),
      }))
    } catch {
      return []
    }
  }
  const filesOf = (owners: ReadonlySet<string>) =>
    files()
      .map(({ path, text }) => ({ path, head: headOf(text) }))
      .filter(({ head: { To = '', Account = '' } }) => owners.has(To.toLowerCase()) || owners.has(Account))
  return {
    mayWriteTo: (address) => !isSuppressed(address),
    send({ to, subject, body, html, link, account }) {
      if (isSuppressed(to)) return false
      mkdirSync(folder, { recursive: true, mode: 0o700 })
      const date = new Date(now()).toISOString()
      const name = `${date.replace(/[:.]/g, '-')}-${process.pid}-${String(++sent).padStart(4, '0')}.txt`
      const head = [`To: ${to}`, `Date: ${date}`, account && `Account: ${account}`, `Subject: ${subject}`]
      const path = join(folder, name)
      writeFileSync(htmlOf(path), html, { mode: 0o600 })
      writeFileSync(path, `${head.filter(Boolean).join('\n')}\n\n${body}\n`, { mode: 0o600 })
      log(`E-mail to ${to}: ${subject}${link ? `\n  ${link}` : ''}`)
      if (UNREACHABLE.test(to)) onBounce(to)
      return true
    },
    read: () => files().map(({ text }) => text),
    dates: () => names().map(dateOfName),
    headsOf: (owners) => filesOf(owners).map(({ head }) => head),
    forget(owners) {
      for (const { path } of filesOf(owners)) {
        for (const file of [path, htmlOf(path)]) rmSync(file, { force: true })
      }
    },
  }
}
