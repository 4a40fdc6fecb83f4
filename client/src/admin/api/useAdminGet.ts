import type { AdminAnswer, AdminRoute } from '../../data/wire/admin/exchanges'
import { type Request, useRequest } from '../../state/request/useRequest'
import { adminPath, callAdmin, type CallOf } from './callAdmin'

type GetRoute = Extract<AdminRoute, `GET ${string}`>

/** What a tab shows, from its first drawing on. A failure tells `message` in the operator's language, `devMessage` in full. */
export const useAdminGet = <R extends GetRoute>(route: R, ...call: CallOf<R>): Request<AdminAnswer<R>> =>
  useRequest(adminPath(route, call[0]), () => callAdmin(route, ...call))
