import { useState } from 'react'
import type { ManualEntryContextWire } from '../../../data/wire/admin/dataSources'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { BracketTableEditor } from './BracketTableEditor'
import { collectEntries, type Entry, type EntryField, entryFields } from './entries'
import './manualEntry.css'
import { ManualEntryFooter } from './ManualEntryFooter'
import { ScalarFieldInput } from './ScalarFieldInput'
import type { ManualSave } from './useManualSave'
import { YearKeyedFieldInput } from './YearKeyedFieldInput'

interface ManualEntryFormProps {
  /** Only read once, so that typed figures stay when something is loaded again. */
  context: ManualEntryContextWire
  save: ManualSave
  onCancel: () => void
}

export function ManualEntryForm({ context, save, onCancel }: ManualEntryFormProps) {
  const { language } = useLanguage()
  const [fields] = useState(() => entryFields(context))
  const [entries, setEntries] = useState<readonly Entry[]>(() => fields.map(({ start }) => start))
  // After the first refusal, each corrected entry disappears from the list.
  const [isRefused, setIsRefused] = useState(false)
  const { data, problems } = collectEntries(fields, entries, language)
  const shown = isRefused ? problems : []

  const submit = () => {
    setIsRefused(problems.length > 0)
    if (problems.length === 0) void save.send(data)
  }
  return (
    <>
      <div className="health-entry__fields">
        {fields.map((field, index) => (
          <FieldInput
            key={field.place}
            field={field}
            entry={entries[index] ?? field.start}
            isInvalid={(place) => shown.some((problem) => problem.place === place)}
            onChange={(entry) => {
              setEntries((now) => now.with(index, entry))
              save.onEdit()
            }}
          />
        ))}
      </div>
      <ManualEntryFooter save={save} problems={shown} onSubmit={submit} onCancel={onCancel} />
    </>
  )
}

interface FieldInputProps {
  field: EntryField
  entry: Entry
  isInvalid: (place: string) => boolean
  onChange: (entry: Entry) => void
}

function FieldInput({ field, entry, isInvalid, onChange }: FieldInputProps) {
  const shared = { field, isInvalid }
  switch (entry.kind) {
    case 'number':
      return (
        <ScalarFieldInput
          {...shared}
          value={entry.text}
          onChange={(text) => onChange({ kind: 'number', text })}
        />
      )
    case 'yearly':
      return <YearKeyedFieldInput {...shared} entry={entry} onChange={onChange} />
    case 'brackets':
      return (
        <BracketTableEditor
          {...shared}
          lines={entry.lines}
          onChange={(lines) => onChange({ kind: 'brackets', lines })}
        />
      )
  }
}
