import type { KeyValueStorage } from '../src/services/storage/browserStorage'

/** A storage for one test. It can refuse to write certain keys, or everything over a certain size. */
export function memoryStorage(initial: Record<string, string> = {}) {
  const texts = new Map(Object.entries(initial))
  const storage = {
    texts,
    refuses: (_key: string, _text: string): boolean => false,
    /** The greatest number of characters in all keys and values, as browsers count them. */
    limit: Number.POSITIVE_INFINITY,
    getItem: (key: string) => texts.get(key) ?? null,
    setItem(key: string, text: string) {
      const others = [...texts].reduce(
        (sum, [name, value]) => sum + (name === key ? 0 : name.length + value.length),
        0,
      )
      if (storage.refuses(key, text) || others + key.length + text.length > storage.limit) {
        throw new DOMException('The quota has been exceeded.', 'QuotaExceededError')
      }
      texts.set(key, text)
    },
    removeItem: (key: string) => void texts.delete(key),
  }
  return storage satisfies KeyValueStorage
}
