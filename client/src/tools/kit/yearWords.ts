/** The word after a number of years as it was typed. */
export const yearWord = (typed: string) => (Number(typed) === 1 ? 'year' : 'years')
export const yearWordFr = (typed: string) => (Number.parseFloat(typed) >= 2 ? 'ans' : 'an')
