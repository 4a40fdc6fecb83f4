import type { CSSProperties } from 'react'
import type { ToolKey } from '../../../data/toolKeys'
import { ToolIcon } from '../../../blocks/toolIcon/ToolIcon'
import './samples.css'

const TILES: { tool: ToolKey; name: string; color: string }[] = [
  { tool: 'mortgage', name: 'Mortgage', color: 'var(--accent-blue)' },
  { tool: 'savings', name: 'Savings', color: 'var(--accent-green)' },
  { tool: 'budget', name: 'Budget', color: 'var(--accent-purple)' },
  { tool: 'debt', name: 'Debt', color: '#f59e0b' },
]

const ROWS = [
  { ticker: 'XIU', percent: 45, color: 'var(--accent-blue)' },
  { ticker: 'VFV', percent: 35, color: 'var(--accent-green)' },
  { ticker: 'TD', percent: 20, color: 'var(--accent-purple)' },
]

const CURVE = 'M2 66 C 30 62, 44 50, 66 52 S 104 40, 124 36 S 164 30, 184 18 S 220 8, 238 4'

const styleOf = (color: string, place: number) =>
  ({ '--sample-color': color, '--place': place }) as CSSProperties

/** A picture of the calculators: what it shows stands in the text beside it. */
export const CalculatorsSample = () => (
  <div className="onboarding-sample onboarding-sample--tiles" aria-hidden lang="en">
    {TILES.map(({ tool, name, color }, place) => (
      <div key={tool} className="onboarding-sample__tile" style={styleOf(color, place)}>
        <ToolIcon tool={tool} size={22} />
        {name}
      </div>
    ))}
  </div>
)

export const PortfolioSample = () => (
  <div className="onboarding-sample" aria-hidden>
    <svg viewBox="0 0 240 70" className="onboarding-sample__curve">
      <path d={CURVE} pathLength={1} />
    </svg>
    {ROWS.map(({ ticker, percent, color }, place) => (
      <div key={ticker} className="onboarding-sample__row" style={styleOf(color, place)}>
        <span>{ticker}</span>
        <span className="onboarding-sample__bar">
          <span style={{ width: `${percent}%` }} />
        </span>
        <span>{percent}%</span>
      </div>
    ))}
  </div>
)
