// A spreadsheet runs what begins like a formula. An apostrophe in front makes it text there, and goes when it is read.

const FORMULA_START = /^'*[=+\-@\t\r]/

export const guardCell = (text: string) => (FORMULA_START.test(text) ? `'${text}` : text)

export const unguardCell = (text: string) =>
  text.startsWith("'") && FORMULA_START.test(text) ? text.slice(1) : text
