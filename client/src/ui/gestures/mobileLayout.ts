import { BREAKPOINTS } from '../../lib/breakpoints'
import { isPhoneApp } from '../../services/hosts/platform'

/** Where a table has no room. */
export const isNarrowWindow = () => window.innerWidth < BREAKPOINTS.tablet

/** A phone, or a window as narrow as one. */
export const isMobileLayout = () =>
  isPhoneApp() || /Android|iPhone|iPad|iPod/.test(navigator.userAgent) || isNarrowWindow()
