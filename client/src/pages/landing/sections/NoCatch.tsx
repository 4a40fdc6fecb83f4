import { BadgeCheck, Laptop, ShieldCheck } from 'lucide-react'
import { bilingual } from '../../../lib/bilingual'
import { useTexts } from '../../../state/language/useTexts'
import '../../../ui/reveal/reveal.css'
import '../../../ui/surface/surface.css'
import './noCatch.css'
import './sections.css'

const TEXTS = bilingual({
  education: {
    en: 'Talvo is tools and education — not financial advice.',
    fr: 'Talvo, c’est des outils et de l’éducation — pas des conseils financiers.',
  },
  device: { en: 'Your device, your data', fr: 'Ton appareil, tes données' },
  deviceLine: {
    en: 'The calculators run in your browser, and your portfolio stays on your device unless you turn its sync on. An account keeps your income, province, birth year, expenses, cash and debts, unless you switch that off.',
    fr: 'Les calculateurs fonctionnent dans ton navigateur, et ton portefeuille reste sur ton appareil, sauf si tu actives sa synchronisation. Un compte garde ton revenu, ta province, ton année de naissance, tes dépenses, tes liquidités et tes dettes, sauf si tu désactives cette option.',
  },
  math: { en: 'Verified math', fr: 'Calculs vérifiés' },
  mathLine: {
    en: 'Canadian formulas, verified every year against CRA and Revenu Québec sources.',
    fr: 'Des formules canadiennes, vérifiées chaque année avec les sources de l’ARC et de Revenu Québec.',
  },
  privacy: { en: 'Privacy, your way', fr: 'Confidentialité, à ta façon' },
  privacyLine: {
    en: 'Your data is never sold, you can change what you share at any time, and it’s all built around Quebec’s Law 25.',
    fr: 'Tes données ne sont jamais vendues, tu changes ce que tu partages quand tu veux, et tout est bâti autour de la Loi 25 du Québec.',
  },
  privacyPolicy: { en: 'Privacy policy', fr: 'Politique de confidentialité' },
  cookies: { en: 'Cookie disclosure', fr: 'Liste des témoins' },
})

const PROMISES = [
  { Icon: Laptop, title: 'device', line: 'deviceLine' },
  { Icon: BadgeCheck, title: 'math', line: 'mathLine' },
  { Icon: ShieldCheck, title: 'privacy', line: 'privacyLine' },
] as const

export function NoCatch() {
  const text = useTexts(TEXTS)
  return (
    <section id="nocatch" className="landing-section">
      <div className="no-catch surface-flat reveal">
        <h2>{text.education}</h2>
        <ul className="no-catch__promises">
          {PROMISES.map(({ Icon, title, line }) => (
            <li key={title}>
              <Icon size={22} aria-hidden />
              <h3>{text[title]}</h3>
              <p>{text[line]}</p>
            </li>
          ))}
        </ul>
        <p>
          <a href="/privacy">{text.privacyPolicy}</a> · <a href="/cookies">{text.cookies}</a>
        </p>
      </div>
    </section>
  )
}
