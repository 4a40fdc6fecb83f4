import type { CSSProperties } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import { type PlayScope, usePlayOnce } from '../../ui/playOnce/usePlayOnce'
import './brand.css'

const NAMES = { en: 'Talvo logo', fr: 'Logo Talvo' }

interface BrandLogoProps {
  /** The name as text, or only the icon. */
  variant?: 'logo' | 'icon'
  /** Pixels: the font size of the name, or the width of the icon. */
  size?: number
  scope?: PlayScope
  animationId?: string
  className?: string
  style?: CSSProperties
}

const Icon = () => (
  <svg viewBox="0 0 200 200" width="100%" height="100%" aria-hidden="true">
    <rect className="brand-icon__ground" x="1" y="1" width="198" height="198" rx="45" />
    <rect className="brand-icon__bar brand-icon__bar--first" x="65" y="110" width="25" height="30" rx="6" />
    <rect className="brand-icon__bar brand-icon__bar--second" x="105" y="85" width="25" height="55" rx="6" />
    <path className="brand-icon__arrow" d="M103 75 117.5 60 132 75" />
  </svg>
)

const Letters = () => (
  <>
    <span className="brand-logo__start">Ta</span>
    <span className="brand-logo__third" aria-hidden="true">
      l
    </span>
    <span className="brand-logo__fourth" aria-hidden="true">
      v
    </span>
    <span className="brand-logo__end" aria-hidden="true">
      o
    </span>
  </>
)

export function BrandLogo(props: BrandLogoProps) {
  const { variant = 'logo', scope = 'page-load', animationId, className, style } = props
  const { language } = useLanguage()
  const { ref, shouldPlay } = usePlayOnce<HTMLSpanElement>(animationId ?? `talvo-${variant}-${scope}`, scope)
  const isIcon = variant === 'icon'
  const size = props.size ?? (isIcon ? 80 : 32)
  const classes = [isIcon ? 'brand-icon' : 'brand-logo', shouldPlay && 'talvo-anim-playing', className]
  return (
    <span
      ref={ref}
      role="img"
      translate="no"
      aria-label={NAMES[language]}
      className={classes.filter(Boolean).join(' ')}
      style={{ ...(isIcon ? { width: size, height: size } : { fontSize: size }), ...style }}
    >
      {isIcon ? <Icon /> : <Letters />}
    </span>
  )
}
