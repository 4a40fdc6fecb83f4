import { useEffect, useEffectEvent, useState } from 'react'
import { BrandLogo } from '../../blocks/brand/BrandLogo'
import { APP_VERSION } from '../../data/buildSettings'
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { isPhoneApp } from '../../services/hosts/platform'
import { useLanguage } from '../../state/language/LanguageProvider'
import './splash.css'

/** Milliseconds since the start. */
export const SPLASH_TIMINGS = {
  page: { text: 400, exit: 1800, done: 2300 },
  phone: { text: 250, exit: 1150, done: 1650 },
}

const TAGLINES = { en: 'Your money, clearly.', fr: 'Votre argent, en clair.' }

/** Covers the application while it starts. It can be used from the moment the cover begins to fade. */
export function SplashScreen({ onDone }: { onDone: () => void }) {
  const { language } = useLanguage()
  const [phase, setPhase] = useState<'logo' | 'text' | 'exit'>('logo')
  const finish = useEffectEvent(onDone)
  useEffect(() => {
    const { text, exit, done } = SPLASH_TIMINGS[isPhoneApp() ? 'phone' : 'page']
    // The phone's own launch screen gives way to this one.
    phoneBridge.hideLaunchScreen().catch(() => {})
    const timers = [
      setTimeout(() => setPhase('text'), text),
      setTimeout(() => setPhase('exit'), exit),
      setTimeout(() => finish(), done),
    ]
    return () => timers.forEach(clearTimeout)
  }, [])

  return (
    <div className="splash" data-phase={phase} aria-hidden="true">
      <BrandLogo variant="icon" size={120} animationId="splash-icon" className="splash__icon" />
      <p className="splash__name">TALVO</p>
      <p className="splash__tagline">{TAGLINES[language]}</p>
      <p className="splash__version">v{APP_VERSION}</p>
    </div>
  )
}
