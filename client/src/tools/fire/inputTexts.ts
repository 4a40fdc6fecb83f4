import { GIS_INCOME_CUTOFF_COUPLE, GIS_INCOME_CUTOFF_SINGLE } from '../../data/taxYear/benefits'
import { RULE_FIGURES_EN as EN, RULE_FIGURES_FR as FR } from '../../engines/ruleFigures'
import { bilingual } from '../../lib/bilingual'
import { formatCurrency } from '../../lib/format'

export const INPUT_TEXTS = bilingual({
  financesStep: { en: 'Your finances', fr: 'Vos finances' },
  financesCaption: { en: 'Where you are today.', fr: 'Où vous en êtes aujourd’hui.' },
  age: { en: 'Current Age', fr: 'Âge actuel' },
  ageFromProfile: {
    en: (age: number, born: string) => `${age} yrs · born ${born}`,
    fr: (age: number, born: string) => `${age} ans · né en ${born}`,
  },
  editableInProfile: { en: 'Editable in profile', fr: 'Modifiable dans le profil' },
  setBirthYear: {
    en: 'Set birth year in profile to sync automatically.',
    fr: 'Définissez votre année de naissance dans le profil pour synchroniser automatiquement.',
  },
  retirementAge: { en: 'Retirement age', fr: 'Âge de retraite' },
  retirementAgeTip: {
    en: 'The age at which you stop saving and start living on the portfolio. By default it is your estimated FIRE age; the clear button brings the current estimate back.',
    fr: 'L’âge auquel vous cessez d’épargner et commencez à vivre du portefeuille. Par défaut, c’est votre âge FIRE estimé; le bouton d’effacement ramène l’estimation actuelle.',
  },
  estimate: {
    en: (estimate: number, min: number, max: number) =>
      `FIRE estimate: ${estimate} yrs (allowed range: ${min}–${max} yrs)`,
    fr: (estimate: number, min: number, max: number) =>
      `FIRE estimé\u00a0: ${estimate} ans (plage permise\u00a0: ${min}–${max} ans)`,
  },
  portfolio: { en: 'Current Portfolio', fr: 'Portefeuille actuel' },
  portfolioTip: {
    en: 'All that is invested for your retirement: RRSP, TFSA and non-registered accounts. Leave out your home and your emergency fund.',
    fr: 'Tout ce qui est investi pour votre retraite\u00a0: REER, CELI et comptes non enregistrés. Laissez de côté votre résidence et votre fonds d’urgence.',
  },
  monthly: { en: 'Monthly Savings', fr: 'Épargne mensuelle' },
  expenses: { en: 'Annual Expenses', fr: 'Dépenses annuelles' },
  expensesTip: {
    en: 'What you expect to spend in a year of retirement, in today’s dollars. Lean FIRE uses 75% of it, fat FIRE 200%.',
    fr: 'Ce que vous pensez dépenser dans une année de retraite, en dollars d’aujourd’hui. Le mode maigre en utilise 75\u00a0%, le mode gras 200\u00a0%.',
  },

  planStep: { en: 'Your plan', fr: 'Votre plan' },
  planCaption: {
    en: 'Your retirement style and assumptions.',
    fr: 'Votre style de retraite et les hypothèses.',
  },
  mode: { en: 'Spending level', fr: 'Niveau de dépenses' },
  ofExpenses: { en: 'of expenses', fr: 'des dépenses' },

  assumptions: { en: 'Projection assumptions', fr: 'Hypothèses de projection' },
  rate: { en: 'Return Rate (%)', fr: 'Taux de rendement (%)' },
  inflation: { en: 'Inflation Rate (%)', fr: 'Taux d’inflation (%)' },
  swr: { en: 'Withdrawal rate (SWR)', fr: 'Taux de retrait (TRS)' },
  swrTip: {
    en: `A planning assumption: the share of the nest egg that you draw each year. ${EN.defaultSwr} is the usual convention; a lower rate is meant for a longer retirement.`,
    fr: `Une hypothèse de planification\u00a0: la part du patrimoine retirée chaque année. ${FR.defaultSwr} est la convention habituelle; un taux plus bas convient à une retraite plus longue.`,
  },
  swrHint: {
    en: 'Sets your target nest egg (yearly expenses ÷ this rate).',
    fr: 'Détermine votre cible de retraite (dépenses annuelles ÷ ce taux).',
  },
  aboutTax: {
    en: 'About tax and non-registered accounts',
    fr: 'À propos de l’impôt et des comptes non enregistrés',
  },
  aboutTaxText: {
    en: 'The return is taken as tax-free growth, as in a TFSA or an RRSP. For money in a non-registered account, whose interest, dividends and gains are taxed along the way, enter a rate about 1.5 to 2 points lower. The income tax on your withdrawals isn’t counted here; the Retirement Drawdown Planner counts it.',
    fr: 'Le rendement suppose une croissance à l’abri de l’impôt, comme dans un CELI ou un REER. Pour un compte non enregistré, dont les intérêts, dividendes et gains sont imposés en cours de route, entrez un taux plus bas d’environ 1,5 à 2 points. L’impôt sur vos retraits n’est pas compté ici; le plan de retraits le compte.',
  },
})

const cutoffs = (language: 'en' | 'fr') =>
  [GIS_INCOME_CUTOFF_SINGLE, GIS_INCOME_CUTOFF_COUPLE].map((amount) => formatCurrency(amount, language))
const [singleEn, coupleEn] = cutoffs('en')
const [singleFr, coupleFr] = cutoffs('fr')

export const PENSION_TEXTS = bilingual({
  title: { en: 'Government retirement income', fr: 'Revenus de retraite gouvernementaux' },
  startCpp: { en: 'Start CPP', fr: 'Début RPC' },
  startCppTip: {
    en: `Before 65 the pension shrinks by ${EN.cppEarlyPerMonth} a month, ${EN.cppMaxEarlyReduction} at 60. After 65 it grows by ${EN.cppLatePerMonth} a month, ${EN.cppMaxDeferralBonus} at 70.`,
    fr: `Avant 65 ans, la rente diminue de ${FR.cppEarlyPerMonth} par mois, soit ${FR.cppMaxEarlyReduction} à 60 ans. Après 65 ans, elle augmente de ${FR.cppLatePerMonth} par mois, soit ${FR.cppMaxDeferralBonus} à 70 ans.`,
  },
  startQpp: { en: 'Start QPP', fr: 'Début RRQ' },
  startQppTip: {
    en: `Taken at 60, the pension is ${EN.qppEarlyReductionLow} to ${EN.qppEarlyReductionHigh} smaller: the larger it is, the more is taken off. After 65 it grows each month, by ${EN.qppMaxDeferralBonus} at 72.`,
    fr: `Prise à 60 ans, la rente est réduite de ${FR.qppEarlyReductionLow} à ${FR.qppEarlyReductionHigh}\u00a0: plus elle est élevée, plus la réduction est forte. Après 65 ans, elle augmente chaque mois, de ${FR.qppMaxDeferralBonus} à 72 ans.`,
  },
  startOas: { en: 'Start OAS', fr: 'Début SV' },
  startOasTip: {
    en: `Each month of waiting after 65 adds ${EN.oasDeferralPerMonth}, ${EN.oasMaxDeferralBonus} at 70. Above ${EN.oasClawbackThreshold} of income, ${EN.oasClawbackRate} of the excess is clawed back. GIS is paid only with OAS. The full pension is counted, which takes 40 years in Canada after age 18.`,
    fr: `Chaque mois d’attente après 65 ans ajoute ${FR.oasDeferralPerMonth}, soit ${FR.oasMaxDeferralBonus} à 70 ans. Au-delà de ${FR.oasClawbackThreshold} de revenu, ${FR.oasClawbackRate} de l’excédent est récupéré. Le SRG n’est versé qu’avec la SV. On compte la pleine pension, qui demande 40 ans au Canada après 18 ans.`,
  },
  cppYears: { en: 'CPP contribution years', fr: 'Années cotisées au RPC' },
  qppYears: { en: 'QPP contribution years', fr: 'Années cotisées au RRQ' },
  yearsTip: {
    en: 'The years in which you have paid, or will have paid, the full contribution. 47 years earn the full pension.',
    fr: 'Les années où vous aurez versé la cotisation maximale. Il en faut 47 pour la pleine rente.',
  },
  tfsa: { en: 'Tax-free savings (TFSA)', fr: 'Épargne à l’abri de l’impôt (CELI)' },
  tfsaName: { en: 'Percent in TFSA', fr: 'Pourcentage en CELI' },
  tfsaTip: {
    en: 'The share of your retirement savings that sits in a TFSA. Its withdrawals skip the income test of GIS and OAS; the rest is taxable.',
    fr: 'La part de votre épargne-retraite qui se trouve dans un CELI. Ses retraits échappent au test de revenu du SRG et de la SV; le reste est imposable.',
  },
  tfsaHint: {
    en: (share: string, rest: string) => `${share} TFSA · ${rest} taxable`,
    fr: (share: string, rest: string) => `${share} CELI · ${rest} imposable`,
  },
  aboutGis: { en: 'How GIS affects your plan', fr: 'Comment le SRG affecte votre plan' },
  aboutGisText: {
    en: `The Guaranteed Income Supplement tops up a low income from 65 on. It shrinks as your other income grows and reaches $0 around ${singleEn} for a single person (${coupleEn} for a couple). TFSA withdrawals skip this test. OAS itself is clawed back only above ${EN.oasClawbackThreshold}.`,
    fr: `Le Supplément de revenu garanti complète un faible revenu à partir de 65 ans. Il diminue quand vos autres revenus augmentent et tombe à 0\u00a0$ vers ${singleFr} pour une personne seule (${coupleFr} pour un couple). Les retraits du CELI échappent à ce test. La SV, elle, n’est récupérée qu’au-delà de ${FR.oasClawbackThreshold}.`,
  },
})
