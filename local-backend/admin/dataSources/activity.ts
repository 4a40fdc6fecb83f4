import type { DataHealthActivityWire } from '../../../client/src/data/wire/admin/dataSources'
import type { Backend } from '../../app'

export type Activity = ReturnType<typeof manageActivity>

/** Keeps when each kind of work was last done. */
export function manageActivity({ store }: Pick<Backend, 'store'>) {
  const read = () => store.get<DataHealthActivityWire>('settings', 'data-health') ?? {}
  return {
    read,
    remember: (part: DataHealthActivityWire) => store.put('settings', 'data-health', { ...read(), ...part }),
  }
}
