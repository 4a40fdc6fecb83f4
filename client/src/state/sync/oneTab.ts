/** Two tabs of one browser share their data: only one of them brings it together with the account's at a time. */
export async function inOneTab<T>(name: string, work: () => Promise<T>): Promise<T> {
  // Missing in older browsers, and where the page isn't served securely.
  const locks = globalThis.navigator?.locks as LockManager | undefined
  return locks ? await locks.request(`talvo-sync-${name}`, work) : work()
}
