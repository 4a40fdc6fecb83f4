import { clamp } from '../../lib/clamp'

/** Younger accounts may still be confirmed. */
const LEAST_DAYS = 7
const MOST_DAYS = 3650

/** Turns any text into a whole number of days within the limits. */
export const readDays = (text: string) => clamp(Math.trunc(Number(text)) || LEAST_DAYS, LEAST_DAYS, MOST_DAYS)
