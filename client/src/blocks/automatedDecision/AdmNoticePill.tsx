import { Info } from 'lucide-react'
import { bilingual } from '../../lib/bilingual'
import { publicPageLink } from '../../services/hosts/publicPage'
import { useTexts } from '../../state/language/useTexts'
import './admNoticePill.css'

/** Results that the law calls automated decisions. Each key is also the id of the section that explains it. */
export type AutomatedSystemKey = 'fire' | 'drawdown' | 'score' | 'rentvsbuy'

export const AUTOMATED_SYSTEM_NAMES_EN: Record<AutomatedSystemKey, string> = {
  fire: 'FIRE Probability',
  drawdown: 'Drawdown Probability',
  score: 'Financial Health Score',
  rentvsbuy: 'Rent vs Buy Verdict',
}
export const AUTOMATED_SYSTEM_NAMES_FR: Record<AutomatedSystemKey, string> = {
  fire: 'Probabilité FIRE',
  drawdown: 'Probabilité de décaissement',
  score: 'Score de santé financière',
  rentvsbuy: 'Verdict Acheter ou louer',
}

const TEXTS = bilingual({
  label: {
    en: 'Automated decision — request review',
    fr: 'Décision automatisée — demander une révision',
  },
  hint: {
    en: 'Automated decision (Loi 25 §12.1). Click for methodology, interpretation, and your rights.',
    fr: 'Décision automatisée (Loi 25, art. 12.1). Cliquez pour voir la méthodologie, l’interprétation et vos droits.',
  },
})

/** A link from such a result to the explanation of how it is made, and of the person's rights. */
export function AdmNoticePill({ system }: { system: AutomatedSystemKey }) {
  const text = useTexts(TEXTS)
  return (
    <a
      className="adm-notice-pill"
      {...publicPageLink(`/about/automated-decisions#${system}`)}
      title={text.hint}
    >
      <Info size={13} aria-hidden />
      {text.label}
    </a>
  )
}
