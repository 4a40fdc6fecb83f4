/*
 * Asks for each admin route that the app itself registers, first without signing in and then as a
 * plain account, so new routes are covered without a change here.
 */
import { expect, test } from 'vitest'
import { testBackend } from '../testBackend'

test('everything under /admin/ is for operators alone', async () => {
  const { app, call, as } = testBackend()
  const person = await as('jo')
  const routes = app.routes.filter(({ path, method }) => path.startsWith('/api/admin/') && method !== 'ALL')
  // If the filter matched nothing, the loop below would pass without testing a route.
  expect(routes.length).toBeGreaterThan(4)
  // The added address matches no route, yet must give 401 and 403 too, not 404.
  for (const { method, path } of [...routes, { method: 'GET', path: '/api/admin/nothing' }]) {
    expect((await call(method, path)).status, path).toBe(401)
    expect((await person(method, path)).status, path).toBe(403)
  }
  const operator = await as('sam', { isOperator: true })
  expect((await operator('GET', '/api/admin/alerts/active')).body).toEqual([])
})
