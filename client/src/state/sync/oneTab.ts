/** The tabs of one browser share their data, so only one of them at a time may sync it with the account. */
export async function inOneTab<T>(name: string, work: () => Promise<T>): Promise<T> {
  // Older browsers don't have this, nor do pages without HTTPS.
  const locks = globalThis.navigator?.locks as LockManager | undefined
  return locks ? await locks.request(`talvo-sync-${name}`, work) : work()
}
