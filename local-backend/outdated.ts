import type { Collection, Store } from './store'

/** Removes documents that nobody will need any more. It is called at each start. */
export function forgetOutdated<T extends { id: string }>(
  store: Store,
  collection: Collection,
  isOutdated: (document: T) => boolean,
) {
  const outdated = store.list<T>(collection).filter(isOutdated)
  if (outdated.length === 0) return
  store.atomically(() => {
    for (const { id } of outdated) store.remove(collection, id)
  })
}
