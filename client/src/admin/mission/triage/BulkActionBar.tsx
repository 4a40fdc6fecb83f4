import { X } from 'lucide-react'
import { useTexts } from '../../../state/language/useTexts'
import { Button } from '../../../ui/button/Button'
import { passFocusOn } from '../../../ui/overlay/focus'
import './bulkActionBar.css'
import { TEXTS } from './texts'

interface BulkActionBarProps {
  count: number
  isBusy: boolean
  actedLabel: string
  onSend: () => void
  onActed: () => void
  onDismiss: () => void
  onClear: () => void
}

/** The actions for all ticked records. The bar stays in sight while the list scrolls. */
export function BulkActionBar(props: BulkActionBarProps) {
  const { count, isBusy, actedLabel, onSend, onActed, onDismiss, onClear } = props
  const text = useTexts(TEXTS)
  if (count === 0) return null
  return (
    <section className="mission-bulk" aria-label={text.bulkActions}>
      <strong>{text.selected(count)}</strong>
      <Button size="sm" disabled={isBusy} title={text.sendBulkHint(count)} onClick={onSend}>
        {text.sendBulk(count)}
      </Button>
      <Button size="sm" disabled={isBusy} onClick={onActed}>
        {actedLabel}
      </Button>
      <Button size="sm" disabled={isBusy} onClick={onDismiss}>
        {text.dismissBulk}
      </Button>
      <Button
        size="sm"
        iconOnly
        disabled={isBusy}
        aria-label={text.clear}
        onClick={() => {
          passFocusOn()
          onClear()
        }}
      >
        <X size={14} aria-hidden />
      </Button>
    </section>
  )
}
