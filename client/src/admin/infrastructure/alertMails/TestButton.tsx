import { useEffect, useState } from 'react'
import { Button } from '../../../ui/button/Button'
import { callAdmin } from '../../api/callAdmin'
import './alertMails.css'

const RESULT_MS = 3000

interface TestButtonProps {
  event: string
  hasRow: boolean
  disabled: boolean
  /** Resolves when the address on the screen has been saved. */
  settled: () => Promise<unknown>
}

/** Sends a test, and shows its result for a moment. */
export function TestButton({ event, hasRow, disabled, settled }: TestButtonProps) {
  const [state, setState] = useState<'Sending…' | 'Sent' | 'Failed' | null>(null)
  useEffect(() => {
    if (state === null || state === 'Sending…') return
    const timer = setTimeout(() => setState(null), RESULT_MS)
    return () => clearTimeout(timer)
  }, [state])

  const test = async () => {
    if (state === 'Sending…') return
    setState('Sending…')
    await settled()
    const answer = await callAdmin('POST /admin/notifications/:event/test', { event })
    setState(answer.ok ? 'Sent' : 'Failed')
  }
  return (
    <Button
      size="sm"
      className="alert-mail__test"
      title={hasRow ? 'Send a test to the address above' : 'No row to send from'}
      disabled={disabled || !hasRow}
      onClick={() => void test()}
    >
      <span aria-live="polite">{state ?? 'Test'}</span>
    </Button>
  )
}
