import { type ReactNode, useId } from 'react'
import './settings.css'

interface SettingsSectionProps {
  title: ReactNode
  /** At the right of the title. */
  end?: ReactNode
  tone?: 'danger'
  children: ReactNode
}

/** Settings that belong together, under a heading. */
export function SettingsSection({ title, end, tone, children }: SettingsSectionProps) {
  const id = useId()
  return (
    <section className="settings-section" data-tone={tone} aria-labelledby={id}>
      <div className="settings-section__head">
        <h3 id={id}>{title}</h3>
        {end}
      </div>
      {children}
    </section>
  )
}
