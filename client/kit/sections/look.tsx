import type { CSSProperties } from 'react'
import { formatCurrency } from '../../src/lib/format'
import { useLanguage } from '../../src/state/language/LanguageProvider'

const COLORS = [
  '--page-bg',
  '--panel-bg',
  '--raised-bg',
  '--inset-bg',
  '--hover-bg',
  '--accent-blue',
  '--accent-soft',
  '--accent-green',
  '--accent-amber',
  '--accent-danger',
  '--accent-pink',
  '--accent-purple',
]

const TEXTS = [
  '--text-primary',
  '--text-secondary',
  '--text-muted',
  '--accent-blue-text',
  '--status-success-text',
  '--status-warning-text',
  '--status-danger-text',
  '--accent-pink-text',
  '--accent-purple-text',
  '--accent-rose-text',
]

const SIZES = ['3xl', '2xl', 'xl', 'lg', 'md', 'sm', 'xs', '2xs']

function Look() {
  const { language } = useLanguage()
  return (
    <>
      <div className="kit-row">
        {COLORS.map((token) => (
          <span key={token} className="kit-swatch" style={{ '--swatch': `var(${token})` } as CSSProperties}>
            {token}
          </span>
        ))}
      </div>
      <div className="kit-panel">
        {TEXTS.map((token) => (
          <p key={token} style={{ color: `var(${token})` }}>
            {token}
          </p>
        ))}
      </div>
      {SIZES.map((size) => (
        <p key={size} style={{ fontSize: `var(--text-${size})` }}>
          {formatCurrency(1234567.89, language, { decimals: 2 })} {size}
        </p>
      ))}
    </>
  )
}

export const section = { title: 'Colours and type', order: 0, Section: Look }
