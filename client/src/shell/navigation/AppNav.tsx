import { Calculator, ChartPie, type LucideIcon, ShieldCheck } from 'lucide-react'
import { BrandLogo } from '../../blocks/brand/BrandLogo'
import type { MainView } from '../../data/windowEvents'
import { bilingual } from '../../lib/bilingual'
import { sendWindowEvent } from '../../services/windowEvents'
import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import { AccountItem } from './AccountItem'
import './appNav.css'

const TEXTS = bilingual({
  views: { en: 'Main views', fr: 'Vues principales' },
  portfolio: { en: 'Portfolio', fr: 'Portefeuille' },
  tools: { en: 'Tools', fr: 'Outils' },
  admin: { en: 'Admin', fr: 'Admin' },
})

const ICONS: Record<MainView, LucideIcon> = { portfolio: ChartPie, tools: Calculator, admin: ShieldCheck }

interface AppNavProps {
  view: MainView
  setView: (view: MainView) => void
}

export function AppNav({ view, setView }: AppNavProps) {
  const text = useTexts(TEXTS)
  const { profile, hasFeature } = useAuth()
  const views: MainView[] = ['portfolio', 'tools']
  if (profile?.is_admin && hasFeature('admin_panel')) views.push('admin')
  const choose = (name: MainView) => {
    // Whoever is in a calculator and presses "Tools" wants to see all of them.
    if (name === 'tools' && view === 'tools') sendWindowEvent('tools-reset')
    setView(name)
  }
  return (
    <nav className="app-nav" aria-label={text.views} data-bottom-nav="">
      <BrandLogo variant="icon" size={28} animationId="navbar-icon" className="app-nav__brand" />
      {views.map((name) => {
        const Icon = ICONS[name]
        return (
          <button
            key={name}
            type="button"
            className="app-nav__view"
            aria-current={view === name ? 'page' : undefined}
            onClick={() => choose(name)}
          >
            <Icon size={20} aria-hidden />
            {text[name]}
          </button>
        )
      })}
      <AccountItem />
    </nav>
  )
}
