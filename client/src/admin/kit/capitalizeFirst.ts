/** Starts a text that is typed into an empty field with a capital. Whoever changes it later means what they type. */
export function capitalizeFirst(value: string, before: string): string {
  const [first = ''] = value
  return before === '' ? first.toUpperCase() + value.slice(first.length) : value
}
