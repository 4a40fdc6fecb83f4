import { type ComponentType, createElement, type LazyExoticComponent, lazy, useState } from 'react'

const failed = new Set<() => void>()

/** Code that couldn't be fetched is asked for again when its component is next drawn. */
export function forgetFailedLoads() {
  for (const renew of failed) renew()
  failed.clear()
}

export type OnDemandComponent<P extends object> = ComponentType<P> & {
  /** Fetches the code ahead of time, so that the component appears at once. */
  preload: () => Promise<void>
}

/** A component whose code is fetched when it is first drawn. `lazy` alone would never repeat a fetch that failed. */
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
