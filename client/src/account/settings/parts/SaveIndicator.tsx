import './saveIndicator.css'
import type { SaveStatus } from './saveStatus'

interface SaveIndicatorProps {
  status: SaveStatus
  error?: string
  fr: boolean
}

/**
 * Says beside a field whether it has been saved. It stays on the page when it is empty: screen readers only read
 * changes.
 */
export function SaveIndicator({ status, error, fr }: SaveIndicatorProps) {
  const text = {
    idle: '',
    saving: fr ? 'Enregistrement…' : 'Saving…',
    ok: `✓ ${fr ? 'Enregistré' : 'Saved'}`,
    error: `✗ ${error || (fr ? 'Erreur' : 'Error')}`,
  }[status]
  return (
    <span role="status" className="save-indicator" data-status={status}>
      {text}
    </span>
  )
}
