import { useLanguage } from '../../state/language/LanguageProvider'
import { Pill } from '../../ui/pill/Pill'
import { type Chip, chipStyle } from './cohorts'

export function ContactChip({ chip }: { chip: Chip }) {
  const { language } = useLanguage()
  return (
    <Pill marginLeft={0} style={chipStyle(chip)}>
      {chip.label[language]}
    </Pill>
  )
}
