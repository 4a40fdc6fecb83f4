import type { LucideIcon } from 'lucide-react'
import type { ReactNode } from 'react'
import './adminTab.css'

interface AdminTabProps {
  icon?: LucideIcon
  title: string
  /** Explains the tab, if its name isn't clear enough. */
  intro?: ReactNode
  /** Buttons that concern the whole tab. */
  actions?: ReactNode
  /** Set for a tab that isn't translated. */
  lang?: 'en'
  children: ReactNode
}

/** The shape of every tab: its title and actions in one line, everything else below in even steps. */
export const AdminTab = ({ icon: Icon, title, intro, actions, lang, children }: AdminTabProps) => (
  <section className="admin-tab" lang={lang}>
    <header className="admin-tab__head">
      <h1>
        {Icon && <Icon size={22} aria-hidden />}
        {title}
      </h1>
      {actions && <div className="admin-tab__actions">{actions}</div>}
      {intro && <div className="admin-tab__intro">{intro}</div>}
    </header>
    {children}
  </section>
)
