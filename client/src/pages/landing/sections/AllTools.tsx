import { ChevronDown } from 'lucide-react'
import { useState } from 'react'
import { useNavigate } from 'react-router'
import { ToolIcon } from '../../../blocks/toolIcon/ToolIcon'
import { APP_PATH } from '../../../data/paths'
import type { AnyToolKey } from '../../../data/toolKeys'
import type { Bilingual } from '../../../lib/bilingual'
import { useLanguage } from '../../../state/language/LanguageProvider'
import type { TextKey } from '../../../texts/dictionary/translations'
import '../../../ui/reveal/reveal.css'
import type { OpenTool } from '../useOpenTool'
import './allTools.css'

interface ToolChip {
  /** The calculator's own, or a name for this list alone. */
  name: Bilingual | TextKey
  icon: AnyToolKey
  /** The calculator that the link opens; without it, the application itself. */
  tool?: AnyToolKey
}

const LANDING_TOOL_CHIPS: readonly ToolChip[] = [
  { icon: 'mortgage', tool: 'mortgage', name: 'tools.mortgage' },
  { icon: 'rentbuy', tool: 'rentbuy', name: 'tools.rentbuy' },
  { icon: 'rrsp', tool: 'registered', name: { en: 'FHSA Calculator', fr: 'Calculateur CELIAPP' } },
  { icon: 'fire', tool: 'fire', name: 'tools.fire' },
  { icon: 'networth', name: { en: 'Portfolio Tracker', fr: 'Suivi de portefeuille' } },
  { icon: 'budget', tool: 'budget', name: 'tools.budget' },
  { icon: 'debt', tool: 'debt', name: { en: 'Debt Payoff', fr: 'Remboursement de dettes' } },
  { icon: 'debtinvest', tool: 'debtinvest', name: 'tools.debtinvest' },
  { icon: 'car', tool: 'car', name: 'tools.car' },
  { icon: 'capgains', tool: 'capgains', name: { en: 'Capital Gains', fr: 'Gain en capital immobilier' } },
  { icon: 'savings', tool: 'savings', name: { en: 'Savings Calculator', fr: 'Épargne composée' } },
  { icon: 'goal', tool: 'goal', name: { en: 'Goal & Net Worth', fr: 'Objectifs et valeur nette' } },
  { icon: 'drawdown', tool: 'drawdown', name: { en: 'Drawdown Planner', fr: 'Plan de retraits' } },
  { icon: 'payroll', tool: 'payroll', name: { en: 'Payroll Calculator', fr: 'Estimateur de paie' } },
  {
    icon: 'inflation',
    tool: 'inflation',
    name: { en: 'Inflation Calculator', fr: 'Calculateur d’inflation' },
  },
  { icon: 'registered', tool: 'registered', name: { en: 'Registered Accounts', fr: 'Comptes enregistrés' } },
]

const TEXTS = {
  en: { all: `All ${LANDING_TOOL_CHIPS.length} tools`, tag: 'free, no account' },
  fr: { all: `Les ${LANDING_TOOL_CHIPS.length} outils`, tag: 'gratuits, sans compte' },
}

const LIST_ID = 'lp-tool-chips'

export function AllTools({ onOpenTool }: { onOpenTool: OpenTool }) {
  const { language, t } = useLanguage()
  const navigate = useNavigate()
  const [isOpen, setIsOpen] = useState(false)
  return (
    <div className="all-tools reveal">
      <button
        type="button"
        className="all-tools__toggle"
        aria-expanded={isOpen}
        aria-controls={LIST_ID}
        onClick={() => setIsOpen(!isOpen)}
      >
        <strong>{TEXTS[language].all}</strong> <span>{TEXTS[language].tag}</span>
        <ChevronDown size={18} aria-hidden />
      </button>
      <div id={LIST_ID} className="all-tools__fold" data-open={isOpen} inert={!isOpen}>
        <ul className="all-tools__chips">
          {LANDING_TOOL_CHIPS.map(({ icon, tool, name }) => (
            <li key={icon}>
              <button type="button" onClick={() => void (tool ? onOpenTool(tool) : navigate(APP_PATH))}>
                <ToolIcon tool={icon} size={15} />
                {typeof name === 'string' ? t(name) : name[language]}
              </button>
            </li>
          ))}
        </ul>
      </div>
    </div>
  )
}
