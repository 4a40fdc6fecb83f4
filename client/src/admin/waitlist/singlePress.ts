import type { MouseEvent } from 'react'

/** The second press of a double click was meant for the button that stood there before. */
export const singlePress = (act: () => void) => (event: MouseEvent) => {
  if (event.detail < 2) act()
}
