import { useId, useRef, useState } from 'react'
import { publicPageLink } from '../../services/hosts/publicPage'
import { useCookieConsent } from '../../state/consent/cookieConsentContext'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { ConsentChoiceCard } from './ConsentChoiceCard'
import './consent.css'
import { CONSENT_TEXTS } from './texts'

/** Shows what the person has chosen, and lets them change it. */
export function ConsentSettings({ listLink = false }: { listLink?: boolean }) {
  const { record, update } = useCookieConsent()
  const text = useTexts(CONSENT_TEXTS)
  const [isOpen, setIsOpen] = useState(false)
  const panelId = useId()
  const changeRef = useRef<HTMLButtonElement>(null)

  const choice = record?.choice
  const granted = [
    text.necessary,
    choice?.preferences && text.preferences,
    choice?.analytics && text.analytics,
  ].filter(Boolean)

  function close() {
    setIsOpen(false)
    changeRef.current?.focus()
  }

  return (
    <div className="consent-settings">
      <p>
        {choice ? `${text.current}${granted.join(' + ')}. ` : `${text.noChoice} `}
        {listLink && (
          <>
            {text.see}
            <a {...publicPageLink('/cookies')}>{text.detailedList}</a>.
          </>
        )}
      </p>
      <Button
        ref={changeRef}
        size="sm"
        aria-expanded={isOpen}
        aria-controls={panelId}
        onClick={() => setIsOpen(!isOpen)}
      >
        {text.change}
      </Button>
      <div id={panelId} hidden={!isOpen}>
        {isOpen && (
          <ConsentChoiceCard
            initial={choice ?? { preferences: false, analytics: false }}
            secondary="cancel"
            focusFirst
            onSecondary={close}
            onSave={(next) => {
              update(next, 'settings')
              close()
            }}
          />
        )}
      </div>
    </div>
  )
}
