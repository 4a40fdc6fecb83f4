import { Segmented } from '../../ui/segmented/Segmented'
import { LANGUAGES, useLanguageToggle } from './useLanguageToggle'

const OPTIONS = LANGUAGES.map(({ key, sign, spoken }) => ({
  key,
  label: (
    <>
      <span aria-hidden>{sign}</span>
      <span className="sr-only">{spoken}</span>
    </>
  ),
}))

export function LanguageSwitch({ onSwitch }: { onSwitch?: () => void }) {
  const { language, toggle } = useLanguageToggle()
  return (
    <Segmented
      label={language === 'fr' ? 'Langue' : 'Language'}
      options={OPTIONS}
      value={language}
      onChange={() => {
        toggle()
        onSwitch?.()
      }}
    />
  )
}
