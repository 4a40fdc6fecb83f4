import type { CSSProperties } from 'react'
import { ToolIcon } from '../../../blocks/toolIcon/ToolIcon'
import { formatPercent } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useTexts } from '../../../state/language/useTexts'
import './samples.css'
import { SAMPLE_TOOL_NAMES } from './sampleToolNames'

const TILES = [
  { tool: 'mortgage', color: 'var(--accent-blue)' },
  { tool: 'savings', color: 'var(--accent-green)' },
  { tool: 'budget', color: 'var(--accent-purple)' },
  { tool: 'debt', color: '#f59e0b' },
] as const

const ROWS = [
  { ticker: 'XIU', percent: 45, color: 'var(--accent-blue)' },
  { ticker: 'VFV', percent: 35, color: 'var(--accent-green)' },
  { ticker: 'TD', percent: 20, color: 'var(--accent-purple)' },
]

const CURVE = 'M2 66 C 30 62, 44 50, 66 52 S 104 40, 124 36 S 164 30, 184 18 S 220 8, 238 4'

const styleOf = (color: string, place: number) =>
  ({ '--sample-color': color, '--place': place }) as CSSProperties

/** A picture of the calculators: what it shows stands in the text beside it. */
export function CalculatorsSample() {
  const names = useTexts(SAMPLE_TOOL_NAMES)
  return (
    <div className="onboarding-sample onboarding-sample--tiles" aria-hidden>
      {TILES.map(({ tool, color }, place) => (
        <div key={tool} className="onboarding-sample__tile" style={styleOf(color, place)}>
          <ToolIcon tool={tool} size={22} />
          {names[tool]}
        </div>
      ))}
    </div>
  )
}

export function PortfolioSample() {
  const { language } = useLanguage()
  return (
    <div className="onboarding-sample" aria-hidden>
      <svg viewBox="0 0 240 70" className="onboarding-sample__curve">
        <path d={CURVE} pathLength={1} />
      </svg>
      {ROWS.map(({ ticker, percent, color }, place) => (
        <div key={ticker} className="onboarding-sample__row" style={styleOf(color, place)}>
          <span translate="no">{ticker}</span>
          <span className="onboarding-sample__bar">
            <span style={{ width: `${percent}%` }} />
          </span>
          <span>{formatPercent(percent, language, 0)}</span>
        </div>
      ))}
    </div>
  )
}
