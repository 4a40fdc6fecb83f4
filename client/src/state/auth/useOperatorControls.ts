import { useEffect, useState } from 'react'
import { type ControlState, DEFAULT_CONTROL_STATE } from '../../data/controls'
import { isRecord } from '../../lib/record'
import { pollWhileVisible } from '../../services/backend/pollWhileVisible'
import { requestWithRetries } from './retryingRequest'

const POLL_MS = 5 * 60_000
const MIN_GAP_MS = 60_000

/** The answer, with the defaults for everything that is missing or damaged. */
function readControls(answer: unknown): ControlState {
  if (!isRecord(answer)) return DEFAULT_CONTROL_STATE
  const { toolsDisabled, featuresDisabled, maintenance } = answer as Partial<
    Record<keyof ControlState, unknown>
  >
  return {
    toolsDisabled: isRecord(toolsDisabled) ? (toolsDisabled as ControlState['toolsDisabled']) : {},
    featuresDisabled: isRecord(featuresDisabled)
      ? (featuresDisabled as ControlState['featuresDisabled'])
      : {},
    maintenance: isRecord(maintenance) ? (maintenance as unknown as ControlState['maintenance']) : null,
  }
}

/**
 * What the operators have switched off. The backend is asked every five minutes, and when a person comes back to the
 * page.
 */
export function useOperatorControls(): ControlState {
  const [controls, setControls] = useState(DEFAULT_CONTROL_STATE)
  useEffect(() => {
    const stops: (() => void)[] = []
    const ask = () => {
      stops.push(requestWithRetries('/controls', (answer) => setControls(readControls(answer))))
    }
    ask()
    stops.push(pollWhileVisible(ask, { everyMs: POLL_MS, onReturnAfterMs: MIN_GAP_MS }))
    return () => {
      for (const stop of stops) stop()
    }
  }, [])
  return controls
}
