import { ChevronDown } from 'lucide-react'
import { useState } from 'react'
import { useNavigate } from 'react-router'
import { ToolIcon } from '../../../blocks/toolIcon/ToolIcon'
import { APP_PATH } from '../../../data/paths'
import type { AnyToolKey } from '../../../data/toolKeys'
import type { Bilingual } from '../../../lib/bilingual'
import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../../ui/reveal/reveal.css'
import type { OpenTool } from '../useOpenTool'
import './allTools.css'

interface ToolChip {
  name: Bilingual
  icon: AnyToolKey
  /** Without one it is the application as a whole. */
  tool?: AnyToolKey
}

const LANDING_TOOL_CHIPS: readonly ToolChip[] = [
  { icon: 'mortgage', tool: 'mortgage', name: { en: 'Mortgage Calculator', fr: 'Calculateur hypothécaire' } },
  { icon: 'rentbuy', tool: 'rentbuy', name: { en: 'Buy vs Rent', fr: 'Acheter ou louer' } },
  { icon: 'rrsp', tool: 'registered', name: { en: 'FHSA Calculator', fr: 'Calculateur CELIAPP' } },
  { icon: 'fire', tool: 'fire', name: { en: 'Retirement Calculator', fr: 'Calculateur de retraite' } },
  { icon: 'networth', name: { en: 'Portfolio Tracker', fr: 'Suivi de portefeuille' } },
  { icon: 'budget', tool: 'budget', name: { en: 'Budget Planner', fr: 'Planificateur budgétaire' } },
  { icon: 'debt', tool: 'debt', name: { en: 'Debt Payoff', fr: 'Remboursement de dettes' } },
  { icon: 'debtinvest', tool: 'debtinvest', name: { en: 'Debt vs Invest', fr: 'Rembourser ou investir' } },
  { icon: 'car', tool: 'car', name: { en: 'Car Calculator', fr: 'Calculateur automobile' } },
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
  const { language } = useLanguage()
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
                {name[language]}
              </button>
            </li>
          ))}
        </ul>
      </div>
    </div>
  )
}
