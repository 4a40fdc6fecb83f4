import { PAYMENTS_PER_YEAR, type PaymentFrequency, YEARS } from '../../engines/portfolioProjection'
import { parseNumberOr } from '../../lib/parseNumberOr'

/** What was typed. None of it is kept: the next visit starts with the defaults. */
export interface ProjectionForm {
  years: string
  appreciation: string
  contribution: string
  frequency: PaymentFrequency
}

export const INITIAL_FORM: ProjectionForm = {
  years: String(YEARS.usual),
  appreciation: '7',
  contribution: '0',
  frequency: 'monthly',
}

export const FREQUENCIES = Object.keys(PAYMENTS_PER_YEAR) as PaymentFrequency[]

export const readForm = ({ years, appreciation, contribution, frequency }: ProjectionForm) => ({
  years: parseNumberOr(years, 0),
  appreciationPercent: parseNumberOr(appreciation, 0),
  contribution: parseNumberOr(contribution, 0),
  frequency,
})
