// Spreadsheets run a text that begins like a formula. An apostrophe in front makes it plain text; `unguardCell` removes
// it again when Talvo reads the file.

const FORMULA_START = /^'*[=+\-@\t\r]/

export const guardCell = (text: string) => (FORMULA_START.test(text) ? `'${text}` : text)

export const unguardCell = (text: string) =>
  text.startsWith("'") && FORMULA_START.test(text) ? text.slice(1) : text
