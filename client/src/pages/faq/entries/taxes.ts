import { TAX_YEAR } from '../../../data/taxYear/federal'
import { PROVINCES } from '../../../data/taxYear/provinces'
import type { FaqEntry } from '../entry'
import { EN, FR } from '../figures'

const OPEN_TAX_TOOLS = { en: 'Open Tax Tools', fr: 'Ouvrir les outils fiscaux' }

/** The law has room for a second rate above a threshold; it is only worth a word while the two differ. */
const hasOneRate = EN.capGainsInclusionLow === EN.capGainsInclusionHigh

const taxedShare = {
  en: hasOneRate
    ? `${EN.capGainsInclusionLow} of a capital gain is added to your income and taxed at your usual rates, however large the gain.`
    : `${EN.capGainsInclusionLow} of your capital gains up to ${EN.capGainsThreshold} a year, and ${EN.capGainsInclusionHigh} of what lies above, are added to your income and taxed at your usual rates.`,
  fr: hasOneRate
    ? `${FR.capGainsInclusionLow} d’un gain en capital s’ajoute à votre revenu et est imposé à vos taux habituels, quel que soit le montant du gain.`
    : `${FR.capGainsInclusionLow} de vos gains en capital jusqu’à ${FR.capGainsThreshold} par an, et ${FR.capGainsInclusionHigh} de ce qui dépasse, s’ajoutent à votre revenu et sont imposés à vos taux habituels.`,
}

export const TAXES: readonly FaqEntry[] = [
  {
    id: 'capital-gains-tax',
    en: {
      question: 'How are capital gains taxed in Canada?',
      answer: `${taxedShare.en} The gain on your principal residence is exempt, unless you resell it quickly. Gains inside a TFSA or an FHSA aren’t taxed, and those inside an RRSP only when you withdraw. The capital gains calculator estimates the tax on the sale of a property.`,
    },
    fr: {
      question: 'Comment les gains en capital sont-ils imposés au Canada\u00a0?',
      answer: `${taxedShare.fr} Le gain sur votre résidence principale est exonéré, sauf si vous la revendez rapidement. Les gains réalisés dans un CELI ou un CELIAPP ne sont pas imposés, et ceux d’un REER ne le sont qu’au retrait. Le calculateur de gains en capital estime l’impôt sur la vente d’une propriété.`,
    },
    toolName: { en: 'Open Capital Gains Calculator', fr: 'Ouvrir le calculateur de gains en capital' },
  },
  {
    id: 'tax-brackets-2026',
    en: {
      question: `What are the tax brackets for ${TAX_YEAR}?`,
      answer: `You pay federal tax and the tax of your province or territory, each with its own brackets: a higher rate only applies to the part of your income above its threshold. Federal rates run from ${EN.federalLowest} to ${EN.federalHighest}: ${EN.federalBrackets}. Added together, the two reach ${EN.topRateFirst} and ${EN.topRateSecond} on the highest incomes; the lowest top rate is ${EN.topRateLast}. Quebec’s own rates are higher, but its residents pay ${EN.qcAbatement} less federal tax. Our calculators use the ${TAX_YEAR} brackets of all ${PROVINCES.length} provinces and territories.`,
    },
    fr: {
      question: `Quels sont les paliers d’imposition pour ${TAX_YEAR}\u00a0?`,
      answer: `Vous payez l’impôt fédéral et celui de votre province ou territoire, chacun avec ses propres paliers\u00a0: un taux plus élevé ne s’applique qu’à la partie du revenu qui dépasse son seuil. Les taux fédéraux vont de ${FR.federalLowest} à ${FR.federalHighest}\u00a0: ${FR.federalBrackets}. Ensemble, les deux atteignent ${FR.topRateFirst} et ${FR.topRateSecond} sur les revenus les plus élevés; le taux maximal le plus bas est de ${FR.topRateLast}. Les taux du Québec sont plus élevés, mais ses résidents paient ${FR.qcAbatement} de moins en impôt fédéral. Nos calculateurs utilisent les paliers ${TAX_YEAR} des ${PROVINCES.length} provinces et territoires.`,
    },
    toolName: OPEN_TAX_TOOLS,
  },
  {
    id: 'quebec-abatement',
    en: {
      question: 'How does the Quebec abatement work?',
      answer: `Quebec collects its own income tax, so its residents file two returns, one with the CRA and one with Revenu Québec. Because the province also pays for some programs that Ottawa funds elsewhere, their federal tax is reduced by ${EN.qcAbatement}. That makes up for part of Quebec’s higher rates, not for all of it. Quebec also runs its own pension plan (QPP) in place of the CPP, and its own parental insurance (QPIP).`,
    },
    fr: {
      question: 'Comment fonctionne l’abattement du Québec\u00a0?',
      answer: `Le Québec perçoit son propre impôt sur le revenu\u00a0: ses résidents produisent donc deux déclarations, une à l’ARC et une à Revenu Québec. Comme la province paie aussi certains programmes qu’Ottawa finance ailleurs, leur impôt fédéral est réduit de ${FR.qcAbatement}. Cela compense une partie des taux plus élevés du Québec, mais pas tout. Le Québec a aussi son propre régime de rentes (RRQ), qui remplace le RPC, et sa propre assurance parentale (RQAP).`,
    },
    toolName: OPEN_TAX_TOOLS,
  },
]
