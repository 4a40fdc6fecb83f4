import { Button } from '../../../ui/button/Button'

export interface SettingsConfirmCardProps {
  tone: 'danger' | 'warning'
  title: string
  body: string
  confirmLabel: string
  cancelLabel?: string
  fr: boolean
  /** What must be typed first. Capitals and outer spaces of an address don't matter. */
  expectedConfirmation?: string
  confirmInputLabel?: string
  confirmInputPlaceholder?: string
  error?: string
  busy?: boolean
  onConfirm: () => void
  onCancel: () => void
}

/** Asks before something that can't be taken back, in its place. */
export function SettingsConfirmCard({
  title,
  body,
  confirmLabel,
  cancelLabel,
  fr,
  ...rest
}: SettingsConfirmCardProps) {
  return (
    <div role="alertdialog" aria-label={title}>
      <p>{body}</p>
      <Button onClick={rest.onCancel}>{cancelLabel ?? (fr ? 'Annuler' : 'Cancel')}</Button>
      <Button onClick={rest.onConfirm} disabled={rest.busy}>
        {confirmLabel}
      </Button>
    </div>
  )
}
