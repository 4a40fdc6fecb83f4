import { type ComponentType, createElement, type LazyExoticComponent, lazy, useState } from 'react'

const failed = new Set<() => void>()

/** What could not be fetched is fetched again when it is next drawn. */
export function forgetFailedLoads() {
  for (const renew of failed) renew()
  failed.clear()
}

export type OnDemandComponent<P extends object> = ComponentType<P> & {
  /** Fetches it ahead: from then on it is drawn at once. */
  preload: () => Promise<void>
}

/** A component whose code comes when it is first drawn. A bare `lazy` would keep a failure for ever. */
export function onDemand<P extends object>(load: () => Promise<ComponentType<P>>): OnDemandComponent<P> {
  let loaded: ComponentType<P> | null = null
  let current: LazyExoticComponent<ComponentType<P>>
  const fetchCode = async () => {
    loaded = await load()
    return { default: loaded }
  }
  const renew = () => {
    current = lazy(async () => {
      try {
        return await fetchCode()
      } catch (error) {
        failed.add(renew)
        throw error
      }
    })
  }
  renew()
  function OnDemand(props: P) {
    const [Loaded] = useState(() => loaded ?? current)
    return createElement(Loaded as ComponentType<P>, props)
  }
  const preload = async () => {
    await fetchCode()
  }
  return Object.assign(OnDemand, { preload })
}
