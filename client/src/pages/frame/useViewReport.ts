import { useEffect, useRef } from 'react'
import { type EventProperties, track } from '../../services/analytics/track'

/** Counts a look at a page, and another one whenever a property changes, such as the language. */
export function useViewReport(event: string, properties: EventProperties) {
  const view = JSON.stringify(properties)
  // Prevents a second report in development, where every effect runs twice.
  const reported = useRef('')
  useEffect(() => {
    if (reported.current === view) return
    reported.current = view
    track(event, JSON.parse(view) as EventProperties)
  }, [event, view])
}
