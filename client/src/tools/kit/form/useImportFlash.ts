import { useEffect, useRef } from 'react'
import '../layout/layout.css'

export const IMPORT_FLASH_MS = 200
const FLASH = 'field-import-flash'

/** Shows where a value went that the person took over with one press. `ref` goes onto the wrapper of the field. */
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
      // Without a layout in between the animation would not start again.
      element.getBoundingClientRect()
      element.classList.add(FLASH)
      timer.current = setTimeout(() => element.classList.remove(FLASH), IMPORT_FLASH_MS)
    },
  }
}
