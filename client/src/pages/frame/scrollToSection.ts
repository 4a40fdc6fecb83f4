import { scrollToElement } from '../../ui/overlay/scroll'

/** The height that the header covers. */
export const SECTION_SCROLL_OFFSET = 60

/** False where the page has no such section, or not yet. */
export function scrollToSection(id: string): boolean {
  const section = document.getElementById(id)
  if (!section) return false
  scrollToElement(section, SECTION_SCROLL_OFFSET)
  // The focus moves too, as after any link within a page: Tab goes on from there.
  if (!section.hasAttribute('tabindex')) section.tabIndex = -1
  section.focus({ preventScroll: true })
  return true
}
