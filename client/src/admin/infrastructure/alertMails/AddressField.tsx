import { useState } from 'react'
import '../../../ui/fields/fields.css'
import { useFieldError } from '../../../ui/fields/useFieldError'
import { isAddress } from './events'

interface AddressFieldProps {
  label: string
  stored: string
  /** True while another change of this alert is being saved. */
  isBusy: boolean
  /** False where the backend refused. */
  onSave: (address: string) => Promise<boolean>
}

/**
 * Saved when the field is left. An alert without an address would reach nobody, so an emptied field gets its former
 * address again.
 */
export function AddressField({ label, stored, isBusy, onSave }: AddressFieldProps) {
  const [typed, setTyped] = useState<string | null>(null)
  const [isSaving, setIsSaving] = useState(false)
  const [isWrong, setIsWrong] = useState(false)
  const { inputProps, message } = useFieldError(
    isWrong ? `Not saved: an email address has an “@”. The alert keeps ${stored}.` : undefined,
    { announce: true },
  )
  const isLocked = isBusy || isSaving
  const commit = async () => {
    if (typed === null || isLocked) return
    if (!typed.trim() || typed === stored) return setTyped(null)
    if (!isAddress(typed)) return setIsWrong(true)
    setIsSaving(true)
    // A refused address stays, so that it can be corrected or sent again.
    if (await onSave(typed)) setTyped(null)
    setIsSaving(false)
  }
  return (
    <>
      <input
        {...inputProps}
        type="email"
        className="tool-input number-input-compact"
        aria-label={label}
        autoComplete="off"
        // Not disabled: a disabled field loses the focus.
        readOnly={isLocked}
        aria-disabled={isLocked}
        value={typed ?? stored}
        onChange={({ target }) => {
          setTyped(target.value)
          setIsWrong(false)
        }}
        onBlur={() => void commit()}
        onKeyDown={({ key }) => {
          if (key === 'Enter') void commit()
        }}
      />
      {message}
    </>
  )
}
