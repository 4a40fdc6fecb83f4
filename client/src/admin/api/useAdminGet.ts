import type { AdminAnswer, AdminRoute } from '../../data/wire/admin/exchanges'
import { type Request, useRequest } from '../../state/request/useRequest'
import { adminPath, callAdmin, type CallOf } from './callAdmin'

type GetRoute = Extract<AdminRoute, `GET ${string}`>

/**
 * Loads what a tab shows as soon as it is drawn. After a failure, `message` is in the operator's language and
 * `devMessage` has all details.
 */
export const useAdminGet = <R extends GetRoute>(route: R, ...call: CallOf<R>): Request<AdminAnswer<R>> =>
  useRequest(adminPath(route, call[0]), () => callAdmin(route, ...call))
