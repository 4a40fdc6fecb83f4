import { BREAKPOINTS } from '../../lib/breakpoints'
import { isPhoneApp } from '../../services/hosts/platform'

/** Whether the window is too narrow for a table. */
export const isNarrowWindow = () => window.innerWidth < BREAKPOINTS.tablet

/** Whether this is a phone, or a window as narrow as one. */
export const isMobileLayout = () =>
  isPhoneApp() || /Android|iPhone|iPad|iPod/.test(navigator.userAgent) || isNarrowWindow()
