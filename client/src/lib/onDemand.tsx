import { type ComponentType, createElement, type LazyExoticComponent, lazy, useState } from 'react'

const failed = new Set<() => void>()

/** What could not be fetched is fetched again when it is next drawn. */
export function forgetFailedLoads() {
  for (const renew of failed) renew()
  failed.clear()
}

/** A component whose code comes when it is first drawn. A bare `lazy` would keep a failure for ever. */
export function onDemand<P extends object>(load: () => Promise<ComponentType<P>>): ComponentType<P> {
  let current: LazyExoticComponent<ComponentType<P>>
  const renew = () => {
    current = lazy(async () => {
      try {
        return { default: await load() }
      } catch (error) {
        failed.add(renew)
        throw error
      }
    })
  }
  renew()
  return function OnDemand(props: P) {
    const [Loaded] = useState(() => current)
    return createElement(Loaded as ComponentType<P>, props)
  }
}
