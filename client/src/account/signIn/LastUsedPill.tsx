import { useTexts } from '../../state/language/useTexts'
import { Pill } from '../../ui/pill/Pill'
import './lastUsed.css'
import { TEXTS } from './texts'

interface LastUsedPillProps {
  /** The control that this label describes refers to this id. */
  id: string
  /** Puts the label at the upper corner of its anchor (`auth-last-used-anchor`), not after the control. */
  corner?: boolean
}

/** Marks the way in which somebody signed in last on this device. */
export function LastUsedPill({ id, corner = false }: LastUsedPillProps) {
  const text = useTexts(TEXTS)
  return (
    <span id={id} className={corner ? 'auth-last-used' : undefined}>
      <Pill tone="info" marginLeft={corner ? 0 : 8}>
        {text.lastUsed}
      </Pill>
    </span>
  )
}
