import { MOST_APPRECIATION_PERCENT, type PaymentFrequency, YEARS } from '../../engines/portfolioProjection'
import { useLanguage } from '../../state/language/LanguageProvider'
import '../../ui/fields/cells.css'
import { FieldCell } from '../../ui/fields/FieldCell'
import { NumberInput } from '../../ui/numberInput/NumberInput'
import { PctInput } from '../../ui/percentInput/PctInput'
import { CustomSelect } from '../../ui/select/CustomSelect'
import { FREQUENCIES, INITIAL_FORM, type ProjectionForm } from './form'
import './projections.css'
import { TEXTS } from './texts'

interface ProjectionInputsProps {
  form: ProjectionForm
  onChange: (change: Partial<ProjectionForm>) => void
}

export function ProjectionInputs({ form, onChange }: ProjectionInputsProps) {
  const { t, language } = useLanguage('portfolio')
  const text = TEXTS[language]
  return (
    <div className="tool-fields projection-fields">
      <FieldCell label={text.years}>
        <PctInput
          value={form.years}
          onChange={(years) => onChange({ years })}
          min={YEARS.least}
          max={YEARS.most}
          step={1}
          suffix={text.yearsUnit}
          clearable
          defaultValue={INITIAL_FORM.years}
        />
      </FieldCell>
      <FieldCell label={text.appreciation}>
        <PctInput
          value={form.appreciation}
          onChange={(appreciation) => onChange({ appreciation })}
          min={0}
          max={MOST_APPRECIATION_PERCENT}
          clearable
          defaultValue={INITIAL_FORM.appreciation}
        />
      </FieldCell>
      <FieldCell label={text.contribution}>
        <NumberInput
          value={form.contribution}
          onChange={(contribution) => onChange({ contribution })}
          suffix="$"
          placeholder="0"
          clearable
        />
      </FieldCell>
      <FieldCell label={text.frequency}>
        <CustomSelect
          value={form.frequency}
          onChange={(frequency) => onChange({ frequency: frequency as PaymentFrequency })}
        >
          {FREQUENCIES.map((frequency) => (
            <option key={frequency} value={frequency}>
              {t(`proj.freq.${frequency}`)}
            </option>
          ))}
        </CustomSelect>
      </FieldCell>
    </div>
  )
}
