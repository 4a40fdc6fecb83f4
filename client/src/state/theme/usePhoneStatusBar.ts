import { useEffect } from 'react'
import { THEMES, type ThemeKey } from '../../data/themes'
import { statusBarIconStyle } from '../../lib/color'
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { isPhoneApp } from '../../services/hosts/platform'

/** In the phone app the status bar takes the theme's background, with icons that can be seen on it. */
export function usePhoneStatusBar(theme: ThemeKey) {
  useEffect(() => {
    if (!isPhoneApp()) return
    const { background } = THEMES[theme]
    const icons = statusBarIconStyle(background) === 'light-icons' ? 'light' : 'dark'
    phoneBridge.setStatusBar({ icons, color: background }).catch(() => {})
  }, [theme])
}
