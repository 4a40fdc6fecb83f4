/** Sets these fields, and removes those that are undefined. Returns the same object when nothing changes. */
export function withValues<Item extends object>(item: Item, values: Partial<Item>): Item {
  const fields = Object.keys(values) as (keyof Item)[]
  if (fields.every((field) => item[field] === values[field])) return item
  const entries = Object.entries({ ...item, ...values })
  return Object.fromEntries(entries.filter(([, value]) => value !== undefined)) as Item
}
