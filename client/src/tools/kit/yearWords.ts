import type { Language } from '../../lib/language'

/** The word after a number of years as it was typed. */
export const yearWord = (typed: string) => (Number(typed) === 1 ? 'year' : 'years')
export const yearWordFr = (typed: string) => (Number.parseFloat(typed) >= 2 ? 'ans' : 'an')

/** The unit within a field in which years are typed. */
export function yearUnit(typed: string, language: Language): string {
  if (language === 'en') return 'yr'
  return typed === '' ? 'ans' : yearWordFr(typed)
}

const yearsAndMonths = (months: number, year: (count: number) => string, month: (count: number) => string) =>
  [months >= 12 && year(Math.floor(months / 12)), (months % 12 > 0 || months === 0) && month(months % 12)]
    .filter(Boolean)
    .join(' ')

/** So many months as whole years and the months that are left: "3y 7m", "3 ans 7 mois". */
export const YEARS_AND_MONTHS = {
  en: (months: number) =>
    yearsAndMonths(
      months,
      (years) => `${years}y`,
      (rest) => `${rest}m`,
    ),
  fr: (months: number) =>
    yearsAndMonths(
      months,
      (years) => `${years} ${years === 1 ? 'an' : 'ans'}`,
      (rest) => `${rest} mois`,
    ),
}
