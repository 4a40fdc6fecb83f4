import { isRecord } from '../../../lib/record'
import type { ToolRecord } from '../../../state/toolStorage/toolStorage'
import { type FormFields, nextRowId, type RowId } from './fields'

type AnyRow = Readonly<Record<string, unknown>> & { readonly id: RowId }

const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b)
const areRows = (list: unknown): list is readonly AnyRow[] =>
  Array.isArray(list) && list.every((row) => isRecord(row) && 'id' in row)
const byId = (list: readonly AnyRow[]) => new Map(list.map((row) => [row.id, row]))

function joinRow(saved: AnyRow, typed: AnyRow, untyped: AnyRow): AnyRow {
  const joined = Object.entries(typed).map(([name, value]) => {
    const [known, before] = [saved[name], untyped[name]]
    if (isSame(value, before)) return [name, known]
    return [
      name,
      areRows(value) && areRows(known) && areRows(before) ? joinRows(known, value, before) : value,
    ]
  })
  return { ...saved, ...Object.fromEntries(joined) }
}

function joinRows(saved: readonly AnyRow[], typed: readonly AnyRow[], untyped: readonly AnyRow[]) {
  const [known, now, before] = [byId(saved), byId(typed), byId(untyped)]
  const joined = saved.flatMap((row) => {
    const [mine, earlier] = [now.get(row.id), before.get(row.id)]
    if (mine && earlier) return [joinRow(row, mine, earlier)]
    // A row that was removed meanwhile goes only if it is the same here: an empty form begins with rows of its own.
    return !mine && isSame(row, earlier) ? [] : [row]
  })
  for (const row of typed) {
    const isNew = !before.has(row.id)
    if (!known.has(row.id) && !isSame(row, before.get(row.id))) joined.push(row)
    else if (isNew && known.has(row.id))
      joined.push({ ...row, id: nextRowId([...known.keys(), ...now.keys()]) })
  }
  return joined
}

/**
 * The saved form with what was typed while it couldn't be read. `untyped` is the form before that, without the fields
 * that were typed: an amount and its unit count as typed together. Lists are joined row by row.
 */
export function layOver(
  fields: FormFields,
  saved: ToolRecord,
  { record, untyped }: { record: ToolRecord; untyped: ToolRecord },
): ToolRecord {
  const typed = Object.entries(record).flatMap(([name, value]) => {
    if (value === undefined) return []
    if (!(name in untyped)) return [[name, value]]
    const field = fields[name]
    const [known, now, before] = [saved, record, untyped].map((from) => field?.read(from[name]))
    if (!areRows(known) || !areRows(now) || !areRows(before) || isSame(now, before)) return []
    const joined = joinRows(known, now, before)
    return [[name, field?.write ? field.write(joined) : joined]]
  })
  return { ...saved, ...Object.fromEntries(typed) }
}
