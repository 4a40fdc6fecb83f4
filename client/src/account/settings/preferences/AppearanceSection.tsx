import { type ReactNode, useId } from 'react'
import { LANGUAGES, useLanguageToggle } from '../../../blocks/language/useLanguageToggle'
import { ThemeSwatches } from '../../../blocks/theme/ThemeSwatches'
import { FONT_OPTIONS, FONT_STACKS } from '../../../data/fonts'
import { useColorblindCues } from '../../../state/colorCues/ColorblindCuesProvider'
import { useFont } from '../../../state/font/FontProvider'
import { useTexts } from '../../../state/language/useTexts'
import { SwitchRow } from '../../../ui/switch/SwitchRow'
import '../parts/section.css'
import { SettingsSection } from '../parts/SettingsSection'
import './appearance.css'
import { DefaultScreenSetting } from './DefaultScreenSetting'
import { TEXTS } from './texts'

function Choices({ title, children }: { title: string; children: ReactNode }) {
  const id = useId()
  return (
    <div role="group" aria-labelledby={id}>
      <h4 id={id} className="settings-label">
        {title}
      </h4>
      <div className="appearance__choices">{children}</div>
    </div>
  )
}

export function AppearanceSection() {
  const text = useTexts(TEXTS)
  const { language, toggle } = useLanguageToggle()
  const { font, setFont } = useFont()
  const { colorblindCues, setColorblindCues } = useColorblindCues()
  return (
    <SettingsSection title={text.appearance}>
      <p className="settings-note">{text.appearanceDetail}</p>
      <Choices title={text.theme}>
        <ThemeSwatches haveLabels />
      </Choices>
      <Choices title={text.language}>
        {LANGUAGES.toReversed().map(({ key, sign, name, spoken }) => (
          <button
            key={key}
            type="button"
            className="appearance__choice"
            aria-pressed={key === language}
            aria-label={spoken}
            lang={key}
            onClick={toggle}
          >
            <small>{sign}</small>
            {name}
          </button>
        ))}
      </Choices>
      <Choices title={text.font}>
        {FONT_OPTIONS.map(({ key, label, dyslexic }) => (
          <button
            key={key}
            type="button"
            className="appearance__choice appearance__font"
            aria-pressed={key === font}
            onClick={() => setFont(key)}
          >
            <span style={{ fontFamily: FONT_STACKS[key] }}>{label}</span>
            {dyslexic && <small>{text.dyslexia}</small>}
          </button>
        ))}
      </Choices>
      <DefaultScreenSetting />
      <div>
        <h4 className="settings-label">{text.accessibility}</h4>
        <SwitchRow
          label={text.cues}
          description={text.cuesDetail}
          on={colorblindCues}
          onToggle={setColorblindCues}
        />
      </div>
    </SettingsSection>
  )
}
