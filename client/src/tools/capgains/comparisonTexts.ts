import { bilingual } from '../../lib/bilingual'

export const COMPARISON_TEXTS = bilingual({
  title: { en: 'What you put in vs what you got out', fr: 'Ce que vous avez mis et ce que vous récupérez' },
  putIn: { en: 'You put in', fr: 'Vous avez mis' },
  acb: { en: 'ACB (cost + improvements)', fr: 'PBR (coût + améliorations)' },
  totalCost: { en: 'total cost', fr: 'coût total' },
  costBar: { en: 'Cost basis bar', fr: 'Barre du prix de base' },
  gotOut: { en: 'You got out', fr: 'Vous récupérez' },
  afterCosts: { en: 'after closing costs', fr: 'après frais de clôture' },
  taxWord: { en: 'tax', fr: 'impôt' },
  allNet: { en: 'all net', fr: 'tout net' },
  netBar: { en: 'Net proceeds bar', fr: 'Barre du produit net' },
  netToYou: { en: 'Net to you', fr: 'Net pour vous' },
  /** In Quebec, a part of the tax is the province's to collect. */
  taxPaid: {
    en: (province: string) => (province === 'QC' ? 'Tax to CRA and Revenu Québec' : 'Tax to CRA'),
    fr: (province: string) => (province === 'QC' ? 'Impôt à l’ARC et à Revenu Québec' : 'Impôt à l’ARC'),
  },
  shortfall: { en: 'Shortfall vs your cost', fr: 'Perte par rapport à votre coût' },
  capitalGain: { en: 'Capital gain (vs your cost)', fr: 'Gain en capital (par rapport à votre coût)' },
  sellingNote: {
    en: ['Plus ', ' went to selling costs at closing (commission + fees).'],
    fr: ['De plus, ', ' sont allés aux frais de vente à la clôture (commission + frais).'],
  },
  sellingCosts: { en: 'Selling costs', fr: 'Frais de vente' },
  gain: { en: 'Capital gain', fr: 'Gain en capital' },
  loss: { en: 'Capital loss', fr: 'Perte en capital' },

  whatIf: { en: 'What if it were…', fr: 'Et si c’était…' },
  sameLoss: { en: 'Same loss', fr: 'Même perte' },
  sameGain: { en: 'Same gain', fr: 'Même gain' },
  primary: { en: 'Primary residence', fr: 'Résidence principale' },
  primaryBar: { en: 'Primary residence scenario', fr: 'Scénario résidence principale' },
  lossNotDeductible: { en: 'loss not deductible', fr: 'perte non déductible' },
  fullyExempt: { en: '100% exempt', fr: '100\u00a0% exonérée' },
  revenue: { en: 'Investment property', fr: 'Immeuble locatif' },
  lossDeductible: { en: 'loss deductible', fr: 'perte déductible' },
  inclusion: { en: 'inclusion', fr: 'd’inclusion' },
  revenueBar: { en: 'Investment property scenario', fr: 'Scénario immeuble locatif' },
  taxOf: {
    en: (tax: string) => `Tax:\u00a0${tax}`,
    fr: (tax: string) => `Impôt\u00a0:\u00a0${tax}`,
  },
  netOf: {
    en: (net: string) => `Net:\u00a0${net}`,
    fr: (net: string) => `Net\u00a0:\u00a0${net}`,
  },
  lossNote: {
    en: 'Key asymmetry: loss on principal residence is NOT deductible (PRE only works one way). Loss on investment property IS deductible against other capital gains (T1A).',
    fr: 'Asymétrie clé\u00a0: perte sur la résidence principale NON déductible (ERP à sens unique). Perte sur un immeuble locatif déductible d’autres gains en capital (T1A).',
  },
  gainNote: {
    en: (rate: string) =>
      `The Principal Residence Exemption (PRE) covers 100% of the gain. As an investment property, ${rate}% of the gain is added to your taxable income for the year.`,
    fr: (rate: string) =>
      `L’exemption pour résidence principale (ERP) couvre 100\u00a0% du gain. Comme immeuble locatif, ${rate}\u00a0% du gain s’ajoute à votre revenu imposable de l’année.`,
  },
  mixedNote: {
    en: ' Your mixed-use situation sits between these two scenarios.',
    fr: ' Votre situation mixte se situe entre ces deux scénarios.',
  },
})
