import type { SaveStatus } from './saveStatus'

interface SaveIndicatorProps {
  status: SaveStatus
  error?: string
  fr: boolean
}

/** Says beside a field whether it has been saved. */
export function SaveIndicator({ status, error, fr }: SaveIndicatorProps) {
  if (status === 'idle') return null
  const text = {
    saving: fr ? 'Enregistrement…' : 'Saving…',
    ok: `✓ ${fr ? 'Enregistré' : 'Saved'}`,
    error: `✗ ${error || (fr ? 'Erreur' : 'Error')}`,
  }[status]
  return <span role="status">{text}</span>
}
