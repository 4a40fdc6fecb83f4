import type { Language } from '../../lib/language'
import type { RentVsBuyInput } from './calculation'
import { RESULT_TEXTS } from './resultTexts'

/** What the comparison takes for granted, for the foot of the page. */
export function rentBuyAssumptionsText(input: RentVsBuyInput, language: Language): string {
  const text = RESULT_TEXTS[language]
  const tfsa = input.investInTFSA ? text.tfsaExempt : ''
  const assumed = () => {
    if (input.scenario !== 'B') return text.assumesTaxFree(tfsa)
    return input.rentalSelfContainedOrCCA
      ? text.assumesTaxed(Math.round(input.rentedShare * 100), tfsa)
      : text.assumesAncillary(tfsa)
  }
  return `${text.financialOnly} ${assumed()}`
}
