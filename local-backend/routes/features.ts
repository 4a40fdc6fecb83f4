import { Hono } from 'hono'
import { DEFAULT_CONTROL_STATE } from '../../client/src/data/controls'
import { notFound } from '../refusal'

/** Every feature that the operators can name, switched on. */
const FEATURES = [
  'admin_panel',
  'cloud_sync',
  'multi_portfolio',
  'fee_analysis',
  'dividend_calendar',
  'ai_assistant',
  'chart_price_history',
  'csv_export',
]

export function featureRoutes() {
  const routes = new Hono()
  routes.get('/features/public', (c) => c.json(Object.fromEntries(FEATURES.map((key) => [key, 'on']))))
  routes.get('/controls', (c) => c.json(DEFAULT_CONTROL_STATE))
  routes.get('/features/groups', () => {
    // The client has groups of its own for this case.
    throw notFound('groups set by the operators')
  })
  return routes
}
