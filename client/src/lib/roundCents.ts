/** To the nearest cent, halves upward. */
export const roundCents = (amount: number) => Math.round(amount * 100) / 100
