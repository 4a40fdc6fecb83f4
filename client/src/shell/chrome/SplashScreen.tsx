import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'
import { BrandLogo } from '../../blocks/brand/BrandLogo'
import { APP_VERSION } from '../../data/buildSettings'
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { isPhoneApp } from '../../services/hosts/platform'
import { useLanguage } from '../../state/language/LanguageProvider'
import './splash.css'

/** Milliseconds since the start. If the application takes longer, the screen fades anyway. */
export const SPLASH_TIMINGS = {
  page: { text: 400, exit: 1800, done: 2300 },
  phone: { text: 250, exit: 1150, done: 1650 },
}

const TAGLINES = { en: 'Your money, clearly.', fr: 'Votre argent, en clair.' }

interface SplashScreenProps {
  /** Whether the screen behind it is ready. */
  isReady: boolean
  onDone: () => void
}

/**
 * Covers the application until its first screen is ready. That screen can be used as soon as the cover begins to fade.
 */
export function SplashScreen({ isReady, onDone }: SplashScreenProps) {
  const { language } = useLanguage()
  const [hasText, setHasText] = useState(false)
  // Never goes back to false: a change to another view during the fade must not cover the application again.
  const [isLeaving, setIsLeaving] = useState(isReady)
  if (isReady && !isLeaving) setIsLeaving(true)
  const finish = useEffectEvent(onDone)
  const timings = SPLASH_TIMINGS[isPhoneApp() ? 'phone' : 'page']
  useEffect(() => {
    // This screen replaces the phone's own launch screen.
    phoneBridge.hideLaunchScreen().catch(() => {})
  }, [])
  useEffect(() => {
    const timers = [
      setTimeout(() => setIsLeaving(true), timings.exit),
      setTimeout(() => finish(), timings.done),
    ]
    return () => timers.forEach(clearTimeout)
  }, [timings])
  useEffect(() => {
    // A text that appeared just before the end would only be visible for a moment.
    if (isLeaving) return
    const timer = setTimeout(() => setHasText(true), timings.text)
    return () => clearTimeout(timer)
  }, [isLeaving, timings])
  useLayoutEffect(() => {
    if (!isLeaving) return
    // Otherwise, the dark background of the start would be visible during the fade.
    delete document.documentElement.dataset.starting
    const timer = setTimeout(() => finish(), timings.done - timings.exit)
    return () => clearTimeout(timer)
  }, [isLeaving, timings])

  return (
    <div
      className="splash"
      data-phase={hasText ? 'text' : 'logo'}
      data-leaving={isLeaving || undefined}
      aria-hidden="true"
    >
      <BrandLogo variant="icon" size={120} animationId="splash-icon" className="splash__icon" />
      <p className="splash__name">TALVO</p>
      <p className="splash__tagline">{TAGLINES[language]}</p>
      <p className="splash__version">v{APP_VERSION}</p>
    </div>
  )
}
