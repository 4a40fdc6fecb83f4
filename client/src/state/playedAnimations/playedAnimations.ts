import { readKey, safeSessionStorage, writeKey } from '../../services/storage/browserStorage'

// Some animations play only once in each visit.

export const hasAnimationPlayed = (id: string) => readKey(safeSessionStorage(), `talvo-anim-${id}`) === '1'

export const markAnimationPlayed = (id: string) =>
  void writeKey(safeSessionStorage(), `talvo-anim-${id}`, '1')
