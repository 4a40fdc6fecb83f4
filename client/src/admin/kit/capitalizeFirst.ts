/**
 * Begins a text with a capital letter if it is typed into an empty field. If somebody changes the letter later, their
 * choice stays.
 */
export function capitalizeFirst(value: string, before: string): string {
  const [first = ''] = value
  return before === '' ? first.toUpperCase() + value.slice(first.length) : value
}
