import { useState } from 'react'
import type { UnconfirmedUsersWire } from '../../data/wire/admin/users'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { confirm } from '../../state/questions/questions'
import { Button } from '../../ui/button/Button'
import { NumberInput } from '../../ui/numberInput/NumberInput'
import '../../ui/surface/surface.css'
import { callAdmin, operatorMessage } from '../api/callAdmin'
import { Spinner, StatusLine } from '../kit/states'
import './cleanup.css'
import { readDays } from './cleanupDays'
import { CLEANUP_TEXTS } from './texts'

const NOTHING = { text: '', isError: false }

/** Deletes accounts whose address was never confirmed, once it has been seen how many there are. */
export function UnconfirmedCleanup({ onDone }: { onDone: () => void }) {
  const text = useTexts(CLEANUP_TEXTS)
  const { language: locale } = useLanguage()
  const [typed, setTyped] = useState('30')
  const [counted, setCounted] = useState<(UnconfirmedUsersWire & { days: number }) | null>(null)
  const [running, setRunning] = useState<'preview' | 'delete' | null>(null)
  const [status, setStatus] = useState(NOTHING)
  const days = readDays(typed)
  // If the number of days has changed since the count, the operator hasn't seen how many accounts it would delete.
  const preview = counted?.days === days ? counted : null
  const found = preview?.count ?? 0

  const edit = (days: string) => {
    setTyped(days)
    setCounted(null)
    setStatus(NOTHING)
  }

  async function count() {
    // The button is disabled meanwhile, but the Enter key still calls this.
    if (running) return
    edit(String(days))
    setRunning('preview')
    const answer = await callAdmin('GET /admin/unconfirmed-users', {
      query: { olderThanDays: days, _: Date.now() },
    })
    if (answer.ok) setCounted({ ...answer.data, days })
    else setStatus({ text: operatorMessage(answer.error), isError: true })
    setRunning(null)
  }

  async function cleanUp(count: number) {
    const isSure = await confirm({
      title: text.question,
      message: text.consequence(count, days),
      confirmLabel: text.confirm,
      tone: 'danger',
      locale,
    })
    if (!isSure) return
    setRunning('delete')
    setStatus(NOTHING)
    const answer = await callAdmin('POST /admin/unconfirmed-users/cleanup', {
      body: { olderThanDays: days, confirm: true },
    })
    setRunning(null)
    if (!answer.ok) return setStatus({ text: operatorMessage(answer.error), isError: true })
    setCounted(null)
    setStatus({ text: text.done(answer.data), isError: false })
    onDone()
  }

  return (
    <section className="surface-flat admin-cleanup">
      <h2>{text.title}</h2>
      {/* The limits apply only when the field is left: anyone who types 45 first has 4, which is too low. */}
      <label onBlur={() => setTyped(String(days))}>
        {text.olderThan}
        <NumberInput plain compact value={typed} onChange={edit} onCommit={() => void count()} />
        {text.days}
      </label>
      <Button
        size="sm"
        className="admin-cleanup__preview"
        disabled={running !== null}
        aria-label={text.preview}
        onClick={() => void count()}
      >
        {running === 'preview' ? <Spinner /> : text.preview}
      </Button>
      {preview && (
        <p role="status">
          {text.found(preview.count)} <small>{text.scanned(preview.totalScanned)}</small>
        </p>
      )}
      {found > 0 && (
        <Button
          size="sm"
          variant="danger"
          loading={running === 'delete'}
          disabled={running !== null}
          onClick={() => void cleanUp(found)}
        >
          {text.delete(found)}
        </Button>
      )}
      <StatusLine {...status} />
    </section>
  )
}
