import type { TEXTS as ENGLISH } from '../en/savings'
import { TAX_YEAR } from '../../../data/taxYear/federal'
import { RRSP_INCOME_RATE, TFSA_FIRST_YEAR } from '../../../data/taxYear/registeredAccounts'
import { formatNumber } from '../../../lib/format'

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'savings.tfsaRoom': `Droits CELI estimés (${TAX_YEAR})`,
  'savings.rrspNote': `= ${formatNumber(RRSP_INCOME_RATE * 100, 'fr')}\u00a0% du revenu de l’année précédente`,
  'savings.tfsaNotes': `Cumul depuis vos 18 ans (à partir de ${TFSA_FIRST_YEAR})`,
  'savings.inflationAdjusted': 'Valeur d’aujourd’hui',
}
