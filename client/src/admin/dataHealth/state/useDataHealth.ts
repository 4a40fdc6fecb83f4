import { useEffect, useState } from 'react'
import { useStore } from '../../../lib/store'
import { createHealth } from './health'
import { keepFresh } from './keepFresh'
import { readCronSetting } from './weeklyCron'

/** Loads when the tab opens and keeps it fresh; all running jobs end when the tab is closed. */
export function useDataHealth() {
  const [health] = useState(createHealth)
  useEffect(() => {
    const leave = health.enter()
    void health.load()
    void readCronSetting(health)
    const rest = keepFresh(health)
    return () => {
      rest()
      leave()
    }
  }, [health])
  return { health, state: useStore(health.state) }
}
