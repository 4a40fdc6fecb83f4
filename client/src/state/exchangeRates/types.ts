/** Canadian dollars for one unit of each currency; CAD is 1. */
export type RatesMap = Record<string, number>
