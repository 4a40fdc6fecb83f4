import type { payrollRateLabels } from '../../engines/ruleFigures'
import { bilingual } from '../../lib/bilingual'

type Rates = ReturnType<typeof payrollRateLabels>

export const LINE_TEXTS = bilingual({
  fedTax: { en: 'Federal Tax', fr: 'Impôt fédéral' },
  qcAbatement: {
    en: (rate: string) => `QC Abatement (-${rate})`,
    fr: (rate: string) => `Abattement QC (-${rate})`,
  },
  provTax: { en: 'Provincial Tax', fr: 'Impôt provincial' },
  cpp: { en: 'CPP', fr: 'RPC' },
  qpp: { en: 'QPP', fr: 'RRQ' },
  cpp2: { en: 'CPP2', fr: 'RPC2' },
  qpp2: { en: 'QPP2', fr: 'RRQ2' },
  ei: { en: 'Employment Insurance (EI)', fr: 'Assurance-emploi (AE)' },
  reducedEi: {
    en: (rate: string) => `${rate} (reduced in QC)`,
    fr: (rate: string) => `${rate} (réduit au QC)`,
  },
  qpip: { en: 'QPIP', fr: 'RQAP' },
  health: { en: 'Ontario Health Premium', fr: 'Contribution-santé de l’Ontario' },
  rpa: { en: 'RPP (employee)', fr: 'RPA (employé)' },
  rrsp: { en: 'RRSP (employee)', fr: 'REER (employé)' },

  // Shorter, for the bar and the chart.
  provTaxShort: { en: 'Prov. Tax', fr: 'Impôt prov.' },
  eiShort: { en: 'EI', fr: 'AE' },
  healthShort: { en: 'Health Premium', fr: 'Contribution-santé' },
  other: { en: 'Other', fr: 'Autres' },
  net: { en: 'Net', fr: 'Net' },
})

export const LINE_TIPS = bilingual({
  fedTax: {
    en: 'Federal income tax using Canada’s progressive brackets. Basic personal amount reduces your tax.',
    fr: 'Impôt fédéral calculé selon les tranches progressives du Canada. Le montant personnel de base réduit votre impôt.',
  },
  qcAbatement: {
    en: ({ qcAbatement }: Rates) =>
      `Quebec residents receive a ${qcAbatement} reduction on federal tax because Quebec administers its own programs.`,
    fr: ({ qcAbatement }: Rates) =>
      `Les résidents du Québec reçoivent une réduction de ${qcAbatement} de leur impôt fédéral car le Québec administre ses propres programmes.`,
  },
  provTax: {
    en: 'Provincial income tax using your province’s brackets.',
    fr: 'Impôt provincial calculé selon les tranches de votre province.',
  },
  cpp: {
    en: ({ cppRate, cppExemption, cppMax }: Rates) =>
      `Canada Pension Plan — mandatory retirement contribution. Rate: ${cppRate} on earnings ${cppExemption}–${cppMax}.`,
    fr: ({ cppRate, cppExemption, cppMax }: Rates) =>
      `Régime de pensions du Canada — cotisation obligatoire pour la retraite. Taux\u00a0: ${cppRate} sur les revenus entre ${cppExemption} et ${cppMax}.`,
  },
  qpp: {
    en: ({ qppRate, qppExemption, qppMax }: Rates) =>
      `Quebec Pension Plan — replaces CPP in Quebec. Rate: ${qppRate} on earnings ${qppExemption}–${qppMax}.`,
    fr: ({ qppRate, qppExemption, qppMax }: Rates) =>
      `Régime de rentes du Québec — remplace le RPC au Québec. Taux\u00a0: ${qppRate} sur les revenus entre ${qppExemption} et ${qppMax}.`,
  },
  cpp2: {
    en: ({ cppMax, cpp2Max, qpp2Rate }: Rates) =>
      `Enhanced second ceiling contribution on earnings ${cppMax}–${cpp2Max}. Rate: ${qpp2Rate}.`,
    fr: ({ cppMax, cpp2Max, qpp2Rate }: Rates) =>
      `Deuxième cotisation bonifiée sur les revenus entre ${cppMax} et ${cpp2Max}. Taux\u00a0: ${qpp2Rate}.`,
  },
  ei: {
    en: (rate: string) => `Employment Insurance — income protection. Rate: ${rate}.`,
    fr: (rate: string) => `Assurance-emploi — protection en cas de perte d’emploi. Taux\u00a0: ${rate}.`,
  },
  qpip: {
    en: ({ qpipRate }: Rates) =>
      `Quebec Parental Insurance Plan — maternity and parental leave. Employee rate: ${qpipRate}.`,
    fr: ({ qpipRate }: Rates) =>
      `Régime québécois d’assurance parentale — congés parentaux et de maternité. Taux\u00a0: ${qpipRate}.`,
  },
  health: {
    en: ({ healthFloor, healthMax }: Rates) =>
      `Ontario charges this on taxable income over ${healthFloor}. It rises in steps to a maximum of ${healthMax} a year. It is not income tax, and the Ontario tax reduction does not lower it.`,
    fr: ({ healthFloor, healthMax }: Rates) =>
      `Au-dessus de ${healthFloor} de revenu imposable, l’Ontario prélève cette contribution. Elle monte par paliers, jusqu’à ${healthMax} par année. Ce n’est pas de l’impôt\u00a0: la réduction d’impôt ontarienne ne l’abaisse pas.`,
  },
  rpa: {
    en: 'Registered Pension Plan — employee contributions reduce taxable income at source.',
    fr: 'Régime de pension agréé — la cotisation de l’employé réduit votre revenu imposable à la source.',
  },
  rrsp: {
    en: 'RRSP — the contribution reduces taxable income at source, so less tax is withheld from your pay.',
    fr: 'REER — la cotisation réduit votre revenu imposable à la source\u00a0: moins d’impôt est retenu sur la paie.',
  },
  unionDues: {
    en: 'Union dues reduce taxable income at source.',
    fr: 'La cotisation syndicale réduit votre revenu imposable à la source.',
  },
  extra: { en: 'Additional post-tax deduction.', fr: 'Déduction supplémentaire après impôt.' },
})
