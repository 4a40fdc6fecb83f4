import type { ReactNode } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import { SaveIndicator } from './parts/SaveIndicator'
import type { SaveStatus } from './parts/saveStatus'
import './settings.css'

interface SettingsFieldProps {
  status: SaveStatus
  /** A field with its label. */
  children: ReactNode
}

/** Shows on the line of a field's label whether the field has been saved. */
export function SettingsField({ status, children }: SettingsFieldProps) {
  const { language } = useLanguage()
  return (
    <div className="settings-field">
      {children}
      <div className="settings-field__status">
        <SaveIndicator status={status} fr={language === 'fr'} />
      </div>
    </div>
  )
}
