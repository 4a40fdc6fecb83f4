import { type Profile, useAuth } from '../../../state/auth/authContext'
import { useTexts } from '../../../state/language/useTexts'
import { FieldCell } from '../../../ui/fields/FieldCell'
import { useFieldError } from '../../../ui/fields/useFieldError'
import { CustomSelect } from '../../../ui/select/CustomSelect'
import { SettingsField } from '../SettingsField'
import { useSavedChoice } from '../useSavedChoice'
import { TEXTS } from './texts'

type Screen = NonNullable<Profile['default_view']>

/** Which main view opens at the next start. */
export function DefaultScreenSetting() {
  const text = useTexts(TEXTS)
  const { profile, updateProfile } = useAuth()
  const { value, choose, status, error } = useSavedChoice<Screen>(
    profile?.default_view ?? 'dashboard',
    (default_view) => updateProfile({ default_view }),
  )
  const { fieldProps, message } = useFieldError(error, { announce: true })
  return (
    <SettingsField status={status}>
      <FieldCell label={text.defaultScreen} hint={message}>
        <CustomSelect
          {...fieldProps}
          ariaLabel={text.defaultScreen}
          value={value}
          onChange={(screen) => choose(screen as Screen)}
        >
          <option value="dashboard">{text.dashboard}</option>
          <option value="tools">{text.tools}</option>
        </CustomSelect>
      </FieldCell>
    </SettingsField>
  )
}
