import { Plus, X } from 'lucide-react'
import { useRef, useState } from 'react'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Button } from '../../../ui/button/Button'
import { type BracketLine, withNextLine } from './brackets'
import { DecimalInput } from './DecimalInput'
import { type EntryField, fieldLabel } from './entries'
import { FieldHead } from './FieldHead'
import './manualEntry.css'
import { TEXTS } from './texts'

const PARTS = ['min', 'max', 'rate'] as const

interface BracketTableEditorProps {
  field: EntryField
  lines: readonly BracketLine[]
  isInvalid: (place: string) => boolean
  onChange: (lines: readonly BracketLine[]) => void
}

export function BracketTableEditor({ field, lines, isInvalid, onChange }: BracketTableEditorProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const label = fieldLabel(field, language)
  const addButton = useRef<HTMLButtonElement>(null)
  // A line that was just added takes the focus.
  const [addedLine, setAddedLine] = useState<number | null>(null)
  const placeholderOf = (part: keyof BracketLine, index: number) => {
    if (part === 'rate') return '0.15'
    return part === 'max' && index === lines.length - 1 ? '∞' : undefined
  }
  return (
    <div className="health-entry__field">
      <FieldHead field={field} />
      <p>{text.infinityNote}</p>
      <table className="health-entry__brackets" aria-label={label}>
        <thead>
          <tr>
            <th scope="col">#</th>
            {PARTS.map((part) => (
              <th key={part} scope="col">
                {text.columns[part]}
              </th>
            ))}
            <td />
          </tr>
        </thead>
        <tbody>
          {lines.map((line, index) => (
            <tr key={index}>
              <td>{index + 1}</td>
              {PARTS.map((part) => (
                <td key={part}>
                  <DecimalInput
                    value={line[part]}
                    placeholder={placeholderOf(part, index)}
                    autoFocus={part === 'max' && index === addedLine}
                    aria-label={text.bracketCell[part](label, index + 1)}
                    isInvalid={isInvalid(`${field.place} ${index} ${part}`)}
                    onChange={(typed) => onChange(lines.with(index, { ...line, [part]: typed }))}
                  />
                </td>
              ))}
              <td>
                {lines.length > 1 && (
                  <Button
                    size="sm"
                    iconOnly
                    variant="reset"
                    aria-label={text.remove}
                    title={text.remove}
                    onClick={() => {
                      onChange(lines.toSpliced(index, 1))
                      addButton.current?.focus({ preventScroll: true })
                    }}
                  >
                    <X size={14} aria-hidden />
                  </Button>
                )}
              </td>
            </tr>
          ))}
        </tbody>
      </table>
      <Button
        ref={addButton}
        size="sm"
        variant="dashed"
        onClick={() => {
          setAddedLine(lines.length)
          onChange(withNextLine(lines))
        }}
      >
        <Plus size={14} aria-hidden />
        {text.addBracket}
      </Button>
    </div>
  )
}
