import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

export interface Message {
  to: string
  subject: string
  body: string
  /** Printed too, so that nobody has to look for the file. */
  link?: string
  /** Who asked for it, where nobody has shown yet that the address is theirs. */
  account?: string
}

export interface Outbox {
  send(message: Message): void
  /** The oldest first. */
  read(): string[]
  /** The first lines of those that belong to one of these accounts or addresses. */
  headsOf(owners: ReadonlySet<string>): Record<string, string>[]
  forget(owners: ReadonlySet<string>): void
}

/** "To", "Date" and so on; what follows the first empty line is the message. */
const headOf = (text: string): Record<string, string> =>
  Object.fromEntries(
    (text.split('\n\n')[0] ?? '').split('\n').map((line) => line.split(/: (.*)/).slice(0, 2)),
  )

/** E-mails that would be sent, as text files that only their owner can read. */
export function openOutbox(folder: string, now: () => number, log: (line: string) => void): Outbox {
  let sent = 0
  const files = () => {
    try {
      return readdirSync(folder)
        .sort()
        .map((name) => ({ path: join(folder, name), text: readFileSync(join(folder, name), 'utf8') }))
    } catch {
      return []
    }
  }
  const filesOf = (owners: ReadonlySet<string>) =>
    files()
      .map(({ path, text }) => ({ path, head: headOf(text) }))
      .filter(({ head: { To = '', Account = '' } }) => owners.has(To.toLowerCase()) || owners.has(Account))
  return {
    send({ to, subject, body, link, account }) {
      mkdirSync(folder, { recursive: true, mode: 0o700 })
      const date = new Date(now()).toISOString()
      const name = `${date.replace(/[:.]/g, '-')}-${process.pid}-${String(++sent).padStart(4, '0')}.txt`
      const head = [`To: ${to}`, `Date: ${date}`, account && `Account: ${account}`, `Subject: ${subject}`]
      writeFileSync(join(folder, name), `${head.filter(Boolean).join('\n')}\n\n${body}\n`, { mode: 0o600 })
      log(`E-mail to ${to}: ${subject}${link ? `\n  ${link}` : ''}`)
    },
    read: () => files().map(({ text }) => text),
    headsOf: (owners) => filesOf(owners).map(({ head }) => head),
    forget: (owners) => filesOf(owners).forEach(({ path }) => rmSync(path, { force: true })),
  }
}
