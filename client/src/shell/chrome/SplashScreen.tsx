import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { BrandLogo } from '../../blocks/brand/BrandLogo'
import { APP_VERSION } from '../../data/buildSettings'
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { isPhoneApp } from '../../services/hosts/platform'
import { useLanguage } from '../../state/language/LanguageProvider'
import './splash.css'

/** Milliseconds since the start: the longest that it may take. */
export const SPLASH_TIMINGS = {
  page: { text: 400, exit: 1800, done: 2300 },
  phone: { text: 250, exit: 1150, done: 1650 },
}

const TAGLINES = { en: 'Your money, clearly.', fr: 'Votre argent, en clair.' }

interface SplashScreenProps {
  /** What it covers can be seen. */
  isReady: boolean
  onDone: () => void
}

/** Covers the application until its first screen is there. That can be used from the moment the cover begins to fade. */
export function SplashScreen({ isReady, onDone }: SplashScreenProps) {
  const { language } = useLanguage()
  const [phase, setPhase] = useState<'logo' | 'text' | 'exit'>('logo')
  // Whoever goes on to another view during the fade isn't covered again.
  const [isLeaving, setIsLeaving] = useState(isReady)
  if (isReady && !isLeaving) setIsLeaving(true)
  const finish = useEffectEvent(onDone)
  const timings = SPLASH_TIMINGS[isPhoneApp() ? 'phone' : 'page']
  useEffect(() => {
    // The phone's own launch screen gives way to this one.
    phoneBridge.hideLaunchScreen().catch(() => {})
  }, [])
  useEffect(() => {
    const timers = [
      setTimeout(() => setPhase('text'), timings.text),
      setTimeout(() => setPhase('exit'), timings.exit),
      setTimeout(() => finish(), timings.done),
    ]
    return () => timers.forEach(clearTimeout)
  }, [timings])

  const isPainted = useRef(false)
  useEffect(() => {
    const frame = requestAnimationFrame(() => {
      isPainted.current = true
    })
    return () => cancelAnimationFrame(frame)
  }, [])
  useLayoutEffect(() => {
    if (!isLeaving) return
    // Nobody has seen it yet: fading out it would only be a flash.
    if (!isPainted.current) {
      finish()
      return
    }
    const timer = setTimeout(() => finish(), timings.done - timings.exit)
    return () => clearTimeout(timer)
  }, [isLeaving, timings])

  return (
    <div className="splash" data-phase={isLeaving ? 'exit' : phase} aria-hidden="true">
      <BrandLogo variant="icon" size={120} animationId="splash-icon" className="splash__icon" />
      <p className="splash__name">TALVO</p>
      <p className="splash__tagline">{TAGLINES[language]}</p>
      <p className="splash__version">v{APP_VERSION}</p>
    </div>
  )
}
