import { useEffect, useRef } from 'react'
import '../layout/layout.css'

export const IMPORT_FLASH_MS = 200
const FLASH = 'field-import-flash'

/**
 * Highlights a field for a moment after the person has accepted a suggested value. `ref` goes onto the element around
 * the field.
 */
export function useImportFlash<E extends HTMLElement = HTMLDivElement>() {
  const ref = useRef<E>(null)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])
  return {
    ref,
    triggerImport() {
      const element = ref.current
      if (!element) return
      clearTimeout(timer.current)
      element.classList.remove(FLASH)
      // Reading the layout in between makes the browser start the animation again.
      element.getBoundingClientRect()
      element.classList.add(FLASH)
      timer.current = setTimeout(() => element.classList.remove(FLASH), IMPORT_FLASH_MS)
    },
  }
}
