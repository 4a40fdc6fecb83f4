/** The same object when it has all these values; a field that is undefined is left out. */
export function withValues<Item extends object>(item: Item, values: Partial<Item>): Item {
  const fields = Object.keys(values) as (keyof Item)[]
  if (fields.every((field) => item[field] === values[field])) return item
  const entries = Object.entries({ ...item, ...values })
  return Object.fromEntries(entries.filter(([, value]) => value !== undefined)) as Item
}
