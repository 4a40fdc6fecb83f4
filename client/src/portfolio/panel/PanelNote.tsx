import { Info, X } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import type { StorageKey } from '../../data/storageKeys'
import { readKey, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'
import { useTexts } from '../../state/language/useTexts'
import { passFocusOn } from '../../ui/overlay/focus'
import './panel.css'
import { TEXTS } from './texts'

/** A hint that is shown until it is dismissed, and never again on this device. */
export function PanelNote({ storageKey, children }: { storageKey: StorageKey; children: ReactNode }) {
  const text = useTexts(TEXTS)
  const [isDismissed, setIsDismissed] = useState(() => readKey(safeLocalStorage(), storageKey) === '1')
  if (isDismissed) return null
  return (
    <p className="panel-note">
      <Info size={15} aria-hidden />
      <span>{children}</span>
      <button
        type="button"
        title={text.dismissNote}
        aria-label={text.dismissNote}
        onClick={() => {
          passFocusOn()
          setIsDismissed(true)
          writeKey(safeLocalStorage(), storageKey, '1')
        }}
      >
        <X size={15} aria-hidden />
      </button>
    </p>
  )
}
