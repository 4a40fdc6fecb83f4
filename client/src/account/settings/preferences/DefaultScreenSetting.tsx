import { type Profile, useAuth } from '../../../state/auth/authContext'
import { useTexts } from '../../../state/language/useTexts'
import { FieldCell } from '../../../ui/fields/FieldCell'
import { CustomSelect } from '../../../ui/select/CustomSelect'
import { SettingsField } from '../SettingsField'
import { useSavedChoice } from '../useSavedChoice'
import { TEXTS } from './texts'

type Screen = NonNullable<Profile['default_view']>

/** Which of the main views comes first at the next start. */
export function DefaultScreenSetting() {
  const text = useTexts(TEXTS)
  const { profile, updateProfile } = useAuth()
  const { value, choose, status, error } = useSavedChoice<Screen>(
    profile?.default_view ?? 'dashboard',
    (default_view) => updateProfile({ default_view }),
  )
  return (
    <SettingsField status={status} error={error}>
      <FieldCell label={text.defaultScreen}>
        <CustomSelect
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
