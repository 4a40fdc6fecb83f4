import { STORAGE_KEYS, type StorageKey } from '../../data/storageKeys'
import { type KeyValueStorage, readJson, removeKey } from '../../services/storage/browserStorage'
import { moveKey } from '../../services/storage/moveKey'
import { keepAside, mendCollection } from './storedCollection'

/** Joins the portfolios stored under another key with those in use, which are newer. False when the storage refuses. */
export function joinStoredPortfolios(storage: KeyValueStorage, copy: StorageKey): boolean {
  const live = STORAGE_KEYS.portfolios
  const [earlier, later] = [copy, live].map((key) => mendCollection(readJson(storage, key)))
  if (!earlier) {
    keepAside(storage, copy)
    return removeKey(storage, copy)
  }
  if (!later) keepAside(storage, live)
  const laterOnes = later?.portfolios ?? []
  const laterIds = new Set(laterOnes.map(({ id }) => id))
  const others = earlier.portfolios.filter(({ id }) => !laterIds.has(id))
  return moveKey(storage, copy, live, JSON.stringify({ ...earlier, portfolios: [...others, ...laterOnes] }))
}
