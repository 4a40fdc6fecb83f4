import type { ComponentProps } from 'react'
import { TextField } from '../../../ui/fields/TextField'
import { SettingsField } from '../SettingsField'
import type { NameField } from './useNames'

interface NameInputProps extends Omit<ComponentProps<'input'>, 'name'> {
  name: NameField
  label: string
  /** Removes characters that the name can't contain. */
  clean?: (typed: string) => string
}

export const NameInput = ({ name, label, clean = (typed) => typed, ...input }: NameInputProps) => (
  <SettingsField status={name.status}>
    <TextField
      {...input}
      label={label}
      value={name.value}
      placeholder={name.known}
      onChange={(typed) => name.type(clean(typed))}
      onBlur={name.save}
      onKeyDown={({ key }) => {
        if (key === 'Enter') name.save()
      }}
      // Not disabled: people who use the keyboard would lose the focus.
      readOnly={name.status === 'saving'}
      error={name.error}
      announceError
    />
  </SettingsField>
)
