import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

export interface Message {
  to: string
  subject: string
  body: string
  /** Printed too, so that nobody has to look for the file. */
  link?: string
}

export interface Outbox {
  send(message: Message): void
  /** The oldest first. */
  read(): string[]
}

/** E-mails that would be sent, as text files that only their owner can read. */
export function openOutbox(folder: string, now: () => number, log: (line: string) => void): Outbox {
  let sent = 0
  return {
    send({ to, subject, body, link }) {
      mkdirSync(folder, { recursive: true, mode: 0o700 })
      const date = new Date(now()).toISOString()
      const name = `${date.replace(/[:.]/g, '-')}-${process.pid}-${String(++sent).padStart(4, '0')}.txt`
      const text = `To: ${to}\nDate: ${date}\nSubject: ${subject}\n\n${body}\n`
      writeFileSync(join(folder, name), text, { mode: 0o600 })
      log(`E-mail to ${to}: ${subject}${link ? `\n  ${link}` : ''}`)
    },
    read() {
      try {
        return readdirSync(folder)
          .sort()
          .map((name) => readFileSync(join(folder, name), 'utf8'))
      } catch {
        return []
      }
    },
  }
}
