import { Waves } from 'lucide-react'
import { useTexts } from '../../../state/language/useTexts'
import { EmptyState } from '../../kit/states'
import { MissionCard } from './MissionCard'
import { WAVE_TEXTS } from './texts'

/** Tells where the marketing campaigns will be shown later. */
export function MarketingWavesPlaceholder() {
  const text = useTexts(WAVE_TEXTS)
  return (
    <MissionCard title={text.title} icon={Waves} subtitle={text.subtitle} help={text.help}>
      <EmptyState title={text.nothing} description={text.nothingHint} />
    </MissionCard>
  )
}
