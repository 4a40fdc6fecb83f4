// Stands in until the rule figures are there; then the dictionary reads those.
const amount = (en: string) => ({ en: `$${en}`, fr: `${en.replaceAll(',', '\u00a0')}\u00a0$` })
const percent = (en: string) => ({ en: `${en}%`, fr: `${en.replace('.', ',')}\u00a0%` })

const FIGURES = {
  fhsaAnnual: amount('8,000'),
  fhsaLifetime: amount('40,000'),
  cppEarlyPerMonth: percent('0.6'),
  cppLatePerMonth: percent('0.7'),
  oasDeferralPerMonth: percent('0.6'),
  minDownTier1: percent('5'),
  minDownTier2: percent('10'),
  minDownThreshold: amount('500,000'),
  cmhcMaxPrice: amount('1,500,000'),
  cmhcMinDownPct: percent('20'),
  fireLeanExpensePct: percent('75'),
  defaultSwr: percent('4'),
  swrMultiple: { en: '25', fr: '25' },
  oasClawbackThreshold: amount('95,323'),
  oasClawbackRate: percent('15'),
  oasMaxDeferralBonus: percent('36'),
  cppMaxDeferralBonus: percent('42'),
  qppMaxDeferralBonus: percent('58.8'),
  qppEarlyReductionLow: percent('30'),
  qppEarlyReductionHigh: percent('36'),
}

type Figures = Record<keyof typeof FIGURES, string>

const inLanguage = (language: 'en' | 'fr') =>
  Object.fromEntries(Object.entries(FIGURES).map(([name, pair]) => [name, pair[language]])) as Figures

export const RULE_FIGURES_EN = inLanguage('en')
export const RULE_FIGURES_FR = inLanguage('fr')
