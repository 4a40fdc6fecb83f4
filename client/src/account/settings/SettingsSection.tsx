import { type ReactNode, useId } from 'react'
import { InfoTip } from '../../ui/tooltip/InfoTip'
import './settings.css'

interface SettingsSectionProps {
  title: string
  /** Explains the section behind a small sign. */
  tip?: ReactNode
  children: ReactNode
}

/** Settings that belong together, under their name. */
export function SettingsSection({ title, tip, children }: SettingsSectionProps) {
  const id = useId()
  return (
    <section className="settings-section" aria-labelledby={id}>
      <div className="settings-section__head">
        <h3 id={id}>{title}</h3>
        {tip && <InfoTip text={tip} />}
      </div>
      {children}
    </section>
  )
}
