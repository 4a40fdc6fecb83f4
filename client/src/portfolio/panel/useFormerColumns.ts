import { useEffect } from 'react'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { readKey, removeKey, safeLocalStorage } from '../../services/storage/browserStorage'
import { useTexts } from '../../state/language/useTexts'
import { toast } from '../../state/toasts/toasts'
import { TEXTS } from './texts'

const FORMER_KEYS = [STORAGE_KEYS.formerColumnVisibility, STORAGE_KEYS.formerColumnOrder]

/** There were sixteen columns once. Anyone who had arranged them is told where they went. */
export function useFormerColumns() {
  const text = useTexts(TEXTS)
  useEffect(() => {
    const storage = safeLocalStorage()
    const found = FORMER_KEYS.filter((key) => readKey(storage, key) !== null)
    for (const key of found) removeKey(storage, key)
    if (found.length > 0) toast.info(text.columnsSimplified)
  }, [text])
}
