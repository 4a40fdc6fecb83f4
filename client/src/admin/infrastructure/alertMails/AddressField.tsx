import { useState } from 'react'
import '../../../ui/fields/fields.css'
import { isAddress } from './events'

interface AddressFieldProps {
  label: string
  stored: string
  /** Something else about the alert is being changed. */
  isBusy: boolean
  /** False where the backend refused. */
  onSave: (address: string) => Promise<boolean>
}

/** Kept once it is left. An alert without an address would tell nobody: then the one before comes back. */
export function AddressField({ label, stored, isBusy, onSave }: AddressFieldProps) {
  const [typed, setTyped] = useState<string | null>(null)
  const [isSaving, setIsSaving] = useState(false)
  const isLocked = isBusy || isSaving
  const commit = async () => {
    if (typed === null || isLocked) return
    if (!isAddress(typed) || typed === stored) return setTyped(null)
    setIsSaving(true)
    // What was refused stays, to be mended or sent again.
    if (await onSave(typed)) setTyped(null)
    setIsSaving(false)
  }
  return (
    <input
      type="email"
      className="tool-input number-input-compact"
      aria-label={label}
      autoComplete="off"
      // It keeps the focus, which a disabled field loses.
      readOnly={isLocked}
      aria-disabled={isLocked}
      value={typed ?? stored}
      onChange={({ target }) => setTyped(target.value)}
      onBlur={() => void commit()}
      onKeyDown={({ key }) => {
        if (key === 'Enter') void commit()
      }}
    />
  )
}
