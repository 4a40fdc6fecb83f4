import { type ReactNode, useId } from 'react'
import { InfoTip } from '../../../ui/tooltip/InfoTip'
import './section.css'

interface SettingsSectionProps {
  title: ReactNode
  /** An explanation of the section, behind a small icon. */
  tip?: ReactNode
  /** Stands at the right of the title. */
  end?: ReactNode
  tone?: 'danger'
  children: ReactNode
}

/** Settings that belong together, under a heading. */
export function SettingsSection({ title, tip, end, tone, children }: SettingsSectionProps) {
  const id = useId()
  return (
    <section className="settings-section" data-tone={tone} aria-labelledby={id}>
      <div className="settings-section__head">
        <h3 id={id}>{title}</h3>
        {tip && <InfoTip text={tip} />}
        {end && <div className="settings-section__end">{end}</div>}
      </div>
      {children}
    </section>
  )
}
