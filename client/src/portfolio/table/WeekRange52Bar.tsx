import { formatNumber } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import './table.css'
import { TEXTS } from './texts'

interface WeekRange52BarProps {
  low: number
  high: number
  current: number
  align?: 'start' | 'end'
  inline?: boolean
}

/** Where today's price stands between the lowest and the highest price of a year. */
export function WeekRange52Bar({ low, high, current, align = 'end', inline = false }: WeekRange52BarProps) {
  const { language } = useLanguage()
  const text = useTexts(TEXTS)
  const position = high > low ? Math.min(100, Math.max(0, ((current - low) / (high - low)) * 100)) : 50
  return (
    <span
      className="week-range"
      style={{ justifyContent: align, marginTop: inline ? 0 : 5 }}
      title={text.weekRange(formatNumber(low, language, 2), formatNumber(high, language, 2))}
    >
      {Math.round(low)}
      <span className="week-range__track">
        <span style={{ left: `${position}%` }} />
      </span>
      {Math.round(high)}
    </span>
  )
}
