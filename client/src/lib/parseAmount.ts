import { parseNumberOr } from './parseNumberOr'

/** The amount of a stored text, which may be grouped as people write it: "450,000". Nothing readable is 0. */
export const parseAmount = (text: string) => parseNumberOr(text.replace(/[\s,]/g, ''), 0)
