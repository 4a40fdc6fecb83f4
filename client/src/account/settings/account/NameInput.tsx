import type { ComponentProps } from 'react'
import { TextField } from '../../../ui/fields/TextField'
import { SettingsField } from '../SettingsField'
import type { NameField } from './useNames'

interface NameInputProps extends Omit<ComponentProps<'input'>, 'name'> {
  name: NameField
  label: string
  /** Takes out of what is typed what can't be part of it. */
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
      // Not disabled: that would take the focus from whoever goes on by key.
      readOnly={name.status === 'saving'}
      error={name.error}
      announceError
    />
  </SettingsField>
)
