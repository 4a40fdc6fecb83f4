import { ChevronDown, RefreshCw } from 'lucide-react'
import { useId, useState } from 'react'
import { APP_VERSION } from '../../data/buildSettings'
import { bilingual } from '../../lib/bilingual'
import { formatTime } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { accessibleTextColor } from '../../ui/accessibleTextColor'
import { Button } from '../../ui/button/Button'
import '../../ui/surface/surface.css'
import './device.css'
import { isErrorEntry, isPhoneBundle, readUpdateLog, updateState } from './updateLog'

const TEXTS = bilingual({
  native: { en: 'Native', fr: 'Natif' },
  showLog: { en: 'Show OTA log', fr: 'Afficher le journal OTA' },
  noLog: { en: 'No OTA logs', fr: 'Aucune entrée au journal OTA' },
})

/** Which build runs here, and how its last update went. */
export function OtaStatusCard() {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const [isOpen, setIsOpen] = useState(false)
  const logId = useId()
  const isPhone = isPhoneBundle()
  const log = readUpdateLog()
  const { label, color } = updateState(isPhone, log)
  return (
    <section className="surface-flat device-card">
      <div className="device-card__line">
        <RefreshCw size={16} aria-hidden />
        <strong>v{APP_VERSION}</strong>
        <span aria-hidden>·</span>
        <span>{isPhone ? text.native : 'Web'}</span>
        <span
          className="device-card__state"
          style={{ borderColor: color, color: accessibleTextColor(color) }}
        >
          {label[language]}
        </span>
        {isPhone && (
          <Button
            size="sm"
            iconOnly
            aria-label={text.showLog}
            aria-expanded={isOpen}
            aria-controls={logId}
            onClick={() => setIsOpen(!isOpen)}
          >
            <ChevronDown size={16} className="device-card__chevron" aria-hidden />
          </Button>
        )}
      </div>
      {isPhone && isOpen && (
        <div id={logId} className="device-card__log" role="region" aria-label={text.showLog} tabIndex={0}>
          {log.length === 0 && <p>{text.noLog}</p>}
          {log.map((entry, place) => (
            // The log only grows at its end.
            <p key={place} data-error={isErrorEntry(entry)}>
              <time>{formatTime(entry.ts, language, { seconds: true })}</time>
              <span>{entry.msg}</span>
            </p>
          ))}
        </div>
      )}
    </section>
  )
}
