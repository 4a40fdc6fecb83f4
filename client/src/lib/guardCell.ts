// Spreadsheets run a text that begins like a formula. An apostrophe in front makes it plain text, and isn't shown.

const FORMULA_START = /^'*[=+\-@\t\r]/

export const guardCell = (text: string) => (FORMULA_START.test(text) ? `'${text}` : text)

export const unguardCell = (text: string) =>
  text.startsWith("'") && FORMULA_START.test(text) ? text.slice(1) : text
