import type { TEXTS as ENGLISH } from '../en/payroll'

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'payroll.rrspEmployee': 'REER — employé',
  'payroll.rrspEmployerMatch': 'REER — employeur',
}
