// When holdings pay their dividends. Months count from 0, January; amounts are in Canadian dollars.

export interface DividendPayer {
  ticker: string
  annualCad: number
  /** The months in which it pays, the earliest first; empty when they aren't known. */
  months: readonly number[]
}

/** A month, a quarter or a whole year. */
export type MonthSet = readonly number[]

/** What is paid in these months. Where the months aren't known, the year's amount is spread evenly. */
export function amountInMonths({ annualCad, months }: DividendPayer, set: MonthSet): number {
  if (months.length === 0) return (annualCad * set.length) / 12
  const payments = months.filter((month) => set.includes(month)).length
  return (annualCad / months.length) * payments
}

const sumOf = (numbers: readonly number[]) => numbers.reduce((sum, number) => sum + number, 0)

export const dividendsInMonths = (payers: readonly DividendPayer[], set: MonthSet) =>
  sumOf(payers.map((payer) => amountInMonths(payer, set)))

/** Smaller amounts aren't listed. */
const LEAST_LISTED = 0.005
const LEAST_UPCOMING = 0.01

/** Which holdings pay how much in these months, the largest payment first. */
export function dividendBreakdown(payers: readonly DividendPayer[], set: MonthSet) {
  const payments = payers
    .map((payer) => ({ ticker: payer.ticker, amount: amountInMonths(payer, set) }))
    .filter(({ amount }) => amount > LEAST_LISTED)
    .sort((a, b) => b.amount - a.amount)
  return { payments, total: sumOf(payments.map(({ amount }) => amount)) }
}

/** The next payment of each holding whose months are known, the soonest first. */
export function upcomingPayments(payers: readonly DividendPayer[], currentMonth: number) {
  const monthsAhead = (month: number) => (month - currentMonth + 12) % 12
  return payers
    .flatMap(({ ticker, annualCad, months }) => {
      const nextMonth = months.find((month) => month >= currentMonth) ?? months[0]
      const amount = annualCad / months.length
      return nextMonth === undefined || amount < LEAST_UPCOMING ? [] : [{ ticker, nextMonth, amount, months }]
    })
    .sort((a, b) => monthsAhead(a.nextMonth) - monthsAhead(b.nextMonth))
}

export type UpcomingPayment = ReturnType<typeof upcomingPayments>[number]
