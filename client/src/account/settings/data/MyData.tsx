import { useId } from 'react'
import { ConsentSettings } from '../../../blocks/consent/ConsentSettings'
import { CONTACT } from '../../../data/buildSettings'
import { isNativeRuntime, isPhoneApp } from '../../../services/hosts/platform'
import { useAIConsent } from '../../../state/aiConsent/AIConsentProvider'
import { useTexts } from '../../../state/language/useTexts'
import { Button } from '../../../ui/button/Button'
import '../parts/section.css'
import { SettingsSection } from '../parts/SettingsSection'
import './data.css'
import { TEXTS } from './texts'
import type { DataExport } from './useDataExport'

function ExportButton({ isBusy, outcome, exportMyData }: DataExport) {
  const text = useTexts(TEXTS)
  const hintId = useId()
  return (
    <div className="my-data__part">
      <div className="my-data__export">
        <Button
          variant="secondary"
          loading={isBusy}
          aria-describedby={hintId}
          onClick={() => void exportMyData()}
        >
          {text.export}
        </Button>
        <span role="status">{outcome && !outcome.isError && outcome.text}</span>
        <span role="alert">{outcome?.isError && outcome.text}</span>
      </div>
      <p id={hintId} className="settings-note">
        {isPhoneApp() ? text.exportToShare : text.exportToFile}
      </p>
    </div>
  )
}

function AIChoice() {
  const text = useTexts(TEXTS)
  const { record, revoke } = useAIConsent()
  const choice = record && (record.choice === 'granted' ? text.aiGranted : text.aiDeclined)
  return (
    <div className="my-data__part">
      <h4 className="settings-label">{text.aiSharing}</h4>
      <p>
        <span aria-live="polite">{choice ?? text.aiNoChoice}</span>
        {text.seeThe}
        <a href={`mailto:${CONTACT.legal}?subject=PIA%20Assistant%20IA`}>{text.assessment}</a>.
      </p>
      <Button size="sm" onClick={revoke}>
        {text.changeAiChoice}
      </Button>
    </div>
  )
}

/** What is kept about a person, and what may happen with it. */
export function MyData({ dataExport }: { dataExport: DataExport }) {
  const text = useTexts(TEXTS)
  return (
    <SettingsSection title={text.myData}>
      <ExportButton {...dataExport} />
      <div className="my-data__part">
        <h4 className="settings-label">
          {isNativeRuntime() ? text.dataPreferences : text.cookiePreferences}
        </h4>
        <ConsentSettings listLink />
      </div>
      <AIChoice />
    </SettingsSection>
  )
}
