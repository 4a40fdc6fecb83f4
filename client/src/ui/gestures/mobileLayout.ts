import { isPhoneApp } from '../../services/hosts/platform'

const NARROW_PX = 768

/** A phone, or a window as narrow as one. */
export const isMobileLayout = () =>
  isPhoneApp() || /Android|iPhone|iPad|iPod/.test(navigator.userAgent) || window.innerWidth < NARROW_PX
