/*
 * Converts a group between its wire form and the text in a form, and draws the inputs for that
 * text. A row becomes typed text through `typedGroup`, each change hands a whole new value to
 * `onChange`, and `toGroupFields` turns the result into what a request carries. The component
 * holds no state, so the caller must pass the new value back in for typing to show.
 */
import type { FeatureGroupFields, FeatureGroupRow } from '../../data/wire/admin/features'
import '../../ui/fields/fields.css'
import { CustomSelect } from '../../ui/select/CustomSelect'
import { capitalizeFirst } from '../kit/capitalizeFirst'
import { TEXTS } from './texts'

/**
 * All strings, because React takes an input whose value is null as uncontrolled.
 */
export interface TypedGroup {
  labelEn: string
  labelFr: string
  icon: string
  parent: string
}

export const NEW_GROUP: TypedGroup = { labelEn: '', labelFr: '', icon: '', parent: '' }

/**
 * Leaves out the key and the sort order, so an edit can't change them.
 */
export const typedGroup = (group: FeatureGroupRow): TypedGroup => ({
  labelEn: group.label_en,
  labelFr: group.label_fr,
  icon: group.icon ?? '',
  parent: group.parent_key ?? '',
})

/**
 * An emptied icon box is sent as null, not as empty text. Labels go out exactly as they stand.
 */
export const toGroupFields = ({ labelEn, labelFr, icon, parent }: TypedGroup): FeatureGroupFields => ({
  label_en: labelEn,
  label_fr: labelFr,
  icon: icon || null,
  parent_key: parent || null,
})

interface GroupFieldsProps {
  value: TypedGroup
  onChange: (value: TypedGroup) => void
  /** The groups that it can be put into. */
  parents: readonly FeatureGroupRow[]
  iconPlaceholder: string
  disabled: boolean
}

export function GroupFields({ value, onChange, parents, iconPlaceholder, disabled }: GroupFieldsProps) {
  // A plain function, not a component: a component defined in here would be a new type on each
  // render, so React would rebuild the input and the focus would be lost with every letter. The
  // name picks three things at once, so 'labelEn' reads its value, its label and
  // `labelEnPlaceholder`.
  const nameInput = (name: 'labelEn' | 'labelFr') => (
    <input
      type="text"
      className="tool-input"
      aria-label={TEXTS[name]}
      placeholder={TEXTS[`${name}Placeholder`]}
      disabled={disabled}
      value={value[name]}
      onChange={({ target }) => onChange({ ...value, [name]: capitalizeFirst(target.value, value[name]) })}
    />
  )
  return (
    <>
      {nameInput('labelEn')}
      {nameInput('labelFr')}
      <input
        type="text"
        className="tool-input"
        aria-label={TEXTS.icon}
        placeholder={iconPlaceholder}
        autoCapitalize="none"
        spellCheck={false}
        disabled={disabled}
        value={value.icon}
        onChange={({ target }) => onChange({ ...value, icon: target.value })}
      />
      <CustomSelect
        ariaLabel={TEXTS.parent}
        disabled={disabled}
        value={value.parent}
        onChange={(parent) => onChange({ ...value, parent })}
      >
        <option value="">{TEXTS.topLevel}</option>
        {parents.map(({ key, label_en }) => (
          <option key={key} value={key}>
            {label_en}
          </option>
        ))}
      </CustomSelect>
    </>
  )
}
