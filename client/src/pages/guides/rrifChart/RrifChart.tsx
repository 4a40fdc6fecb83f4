import { useRef, useState } from 'react'
import { RRSP_MATURITY_AGE } from '../../../data/taxYear/registeredAccounts'
import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../../ui/surface/surface.css'
import { AXIS_AGES, FIRST_AGE, LAST_AGE, minimumAt, RRIF_BARS } from './bars'
import './rrifChart.css'
import { formatRrifBarLabel, TEXTS } from './texts'

interface RrifChartProps {
  caption: string
  subtitle?: string
}

/** Ages that stand out, and have a line of their own in the legend. */
const KIND: Readonly<Record<number, string>> = { [RRSP_MATURITY_AGE]: 'conversion', [LAST_AGE]: 'cap' }

const highest = minimumAt(LAST_AGE)
const centreOf = (age: number) => (age - FIRST_AGE + 0.5) / RRIF_BARS.length

/** The share of a RRIF that must be withdrawn in a year, by age. */
export function RrifChart({ caption, subtitle }: RrifChartProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const [shown, setShown] = useState<number | null>(null)
  // Some browsers focus a bar that is pressed, which already shows its rate. The click must not hide it again.
  const wasShown = useRef(false)
  return (
    <div
      className="rrif-chart surface-flat"
      role="group"
      aria-label={subtitle ? `${caption}. ${subtitle}` : caption}
    >
      <div className="rrif-chart__stage">
        <p>
          <strong>{caption}</strong>
          {subtitle && <span>{subtitle}</span>}
        </p>
        <div className="rrif-chart__bars" onPointerLeave={(e) => e.pointerType === 'mouse' && setShown(null)}>
          {RRIF_BARS.map(({ age, rate }) => (
            <button
              key={age}
              type="button"
              aria-label={formatRrifBarLabel(age, rate, language)}
              tabIndex={KIND[age] ? 0 : -1}
              data-kind={KIND[age]}
              data-shown={age === shown}
              style={{ '--height': rate / highest }}
              onPointerEnter={(e) => e.pointerType === 'mouse' && setShown(age)}
              onPointerDown={() => {
                wasShown.current = age === shown
              }}
              onFocus={() => setShown(age)}
              onBlur={() => setShown(null)}
              onClick={({ detail }) => {
                const isFromPress = detail > 0
                setShown((isFromPress ? wasShown.current : age === shown) ? null : age)
              }}
            />
          ))}
        </div>
        {shown !== null && (
          <span
            className="rrif-chart__rate"
            aria-hidden="true"
            style={{ '--centre': centreOf(shown), '--height': minimumAt(shown) / highest }}
          >
            {formatRrifBarLabel(shown, minimumAt(shown), language)}
          </span>
        )}
      </div>
      <div className="rrif-chart__axis" aria-hidden="true">
        {AXIS_AGES.map((age) => (
          <span key={age} style={{ left: `${centreOf(age) * 100}%` }}>
            {age === LAST_AGE ? `${age}+` : age}
          </span>
        ))}
      </div>
      <ul className="rrif-chart__legend">
        <li>{text.rising}</li>
        <li data-kind="conversion">{text.conversion}</li>
        <li data-kind="cap">{text.cap}</li>
      </ul>
    </div>
  )
}
