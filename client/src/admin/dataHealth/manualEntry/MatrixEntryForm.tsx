import { useState } from 'react'
import type { MatrixWire } from '../../../data/wire/admin/dataSources'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { FieldCell } from '../../../ui/fields/FieldCell'
import { NumberInput } from '../../../ui/numberInput/NumberInput'
import { AdminTable } from '../../kit/AdminTable'
import { DecimalInput } from './DecimalInput'
import './manualEntry.css'
import { ManualEntryFooter } from './ManualEntryFooter'
import { categoriesOf, fillMatrix, matrixCellName, type MatrixCells, regionsOf } from './matrix'
import { nextYear, readYear } from './numbers'
import { TEXTS } from './texts'
import type { ManualSave } from './useManualSave'

interface MatrixEntryFormProps {
  sourceKey: string
  /** The approved table. Only read once, so that typed figures stay when something is loaded again. */
  matrix: MatrixWire
  save: ManualSave
  onCancel: () => void
}

/** The figures of one year, for every region and category. */
export function MatrixEntryForm({ sourceKey, matrix: approved, save, onCancel }: MatrixEntryFormProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const [matrix] = useState(approved)
  const [yearText, setYearText] = useState(nextYear)
  const [cells, setCells] = useState<MatrixCells>({})
  const [isRefused, setIsRefused] = useState(false)
  const year = readYear(yearText)
  const filled = year === null ? null : fillMatrix(matrix, cells, year, language)
  const shown = (isRefused && filled?.problems) || []
  const hasCells = Object.values(cells).some((row) => Object.values(row).some((typed) => typed.trim() !== ''))
  const categories = categoriesOf(matrix)

  const submit = () => {
    if (!filled) return
    setIsRefused(filled.problems.length > 0)
    if (filled.problems.length === 0) void save.send({ [sourceKey]: filled.matrix })
  }
  return (
    <>
      <div className="health-entry__matrix-year">
        <FieldCell label={text.year}>
          <NumberInput
            plain
            value={yearText}
            onChange={(typed) => {
              setYearText(typed)
              save.onEdit()
            }}
          />
        </FieldCell>
      </div>
      <AdminTable className="health-entry__matrix" label={text.title}>
        <thead>
          <tr>
            <th scope="col">{text.region}</th>
            {categories.map((category) => (
              <th key={category} scope="col">
                {category}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {regionsOf(matrix).map((region) => (
            <tr key={region}>
              <th scope="row">{region}</th>
              {categories.map((category) => {
                const name = matrixCellName(region, category)
                const isKept = matrix[region]?.[category] !== undefined
                return (
                  <td key={category}>
                    <DecimalInput
                      value={cells[region]?.[category] ?? ''}
                      placeholder={isKept ? '—' : undefined}
                      aria-label={name}
                      disabled={!isKept}
                      isInvalid={shown.some(({ place }) => place === name)}
                      onChange={(typed) => {
                        setCells((now) => ({ ...now, [region]: { ...now[region], [category]: typed } }))
                        save.onEdit()
                      }}
                    />
                  </td>
                )
              })}
            </tr>
          ))}
        </tbody>
      </AdminTable>
      <ManualEntryFooter
        save={save}
        problems={shown}
        canSubmit={filled !== null && hasCells}
        onSubmit={submit}
        onCancel={onCancel}
      />
    </>
  )
}
