/** Limits a number of years, so that a loop over them ends whatever is being typed: 0 for none, else 1 to `most`. */
export const clampYears = (years: number, most: number, least = 1) =>
  years > 0 ? Math.min(most, Math.max(least, years)) : 0
