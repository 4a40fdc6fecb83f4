import { Vibrate } from 'lucide-react'
import { haptic, hapticsAvailable, type HapticVerb } from '../../services/hosts/haptics'
import { Button } from '../../ui/button/Button'
import '../../ui/surface/surface.css'
import './device.css'

const PATTERNS: readonly HapticVerb[] = [
  'toggle-on',
  'toggle-off',
  'commit',
  'uncommit',
  'confirm',
  'tick',
  'reject',
  'hold',
  'lift',
  'step',
  'step-frequent',
  'settle',
]

/** Buttons to try each kind of vibration of the phone. */
export const HapticsTester = () =>
  hapticsAvailable() && (
    <section className="surface-flat device-card">
      <h2 className="device-card__line">
        <Vibrate size={16} aria-hidden />
        Haptics tester
      </h2>
      <div className="device-card__patterns">
        {PATTERNS.map((pattern) => (
          <Button key={pattern} size="sm" onClick={() => haptic(pattern)}>
            {pattern}
          </Button>
        ))}
      </div>
    </section>
  )
