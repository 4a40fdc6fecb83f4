import { Clock } from 'lucide-react'
import { MISSING } from '../../../lib/format'
import { type Language, localeOf } from '../../../lib/language'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Button } from '../../../ui/button/Button'
import { passFocusOn } from '../../../ui/overlay/focus'
import './automation.css'
import { TEXTS } from './texts'

const WEEK_MS = 7 * 24 * 3_600_000

/** "Sat, Dec 19 3:00 a.m." */
function formatRun(timeMs: number | null, language: Language) {
  if (timeMs === null) return MISSING
  const date = new Date(timeMs)
  const locale = localeOf(language)
  const day = date.toLocaleDateString(locale, { weekday: 'short', month: 'short', day: 'numeric' })
  return `${day} ${date.toLocaleTimeString(locale, { hour: 'numeric', minute: '2-digit' })}`
}

interface WeeklyCronToggleProps {
  isOn: boolean
  lastRunMs: number | null
  isSwitching: boolean
  onToggle: () => void
}

/** Whether the backend looks for changes by itself. */
export function WeeklyCronToggle({ isOn, lastRunMs, isSwitching, onToggle }: WeeklyCronToggleProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  return (
    <div className="health-cron" data-on={isOn}>
      <Clock size={16} aria-hidden />
      <p>
        <strong>{isOn ? text.cronOn : text.cronOff}</strong>
        {(isOn || lastRunMs !== null) && (
          <span>
            {text.lastRun}
            {formatRun(lastRunMs, language)}
          </span>
        )}
        {isOn && (
          <span>
            {text.nextRun}
            {formatRun(lastRunMs === null ? null : lastRunMs + WEEK_MS, language)}
          </span>
        )}
      </p>
      <Button
        size="sm"
        title={isOn ? text.disableTitle : undefined}
        disabled={isSwitching}
        onClick={() => {
          // The switch moves to the other end of the tab, and would lose the focus.
          passFocusOn()
          onToggle()
        }}
      >
        {isSwitching ? '…' : isOn ? text.disable : text.enable}
      </Button>
    </div>
  )
}
