import { expect, test } from 'vitest'
import { ENTRIES } from './entries'
import type { CookieCategory } from './row'

const rowsOf = (category: CookieCategory) => ENTRIES.filter((entry) => entry.category === category)

test('each list begins with what most people look for, under the key that is really written', () => {
  const first = (category: CookieCategory, count: number) =>
    rowsOf(category)
      .slice(0, count)
      .map(({ name }) => name.en)
  expect(first('necessary', 14)).toEqual([
    'talvo-consent-v1',
    'theme',
    'language',
    'font',
    'talvo_auth_session',
    'talvo_stay_signed_in',
    'talvo_last_seen_at',
    'talvo_app_lock_enabled',
    'talvo_widget_masked',
    'talvo_haptics_enabled',
    'talvo_held:* (held copy)',
    'talvo_held_meta',
    'toolsess_<session>_* (per tool)',
    'talvo_ota_platform',
  ])
  expect(first('preferences', 7)).toEqual([
    'tool_<session>_* (per tool)',
    'tool_<session>_*_shared',
    'finance_cell_*',
    'finance_shared_profile',
    'talvo-sidebar-prefs-v1',
    'talvo_last_signin_method',
    'talvo_onboarding_done',
  ])
  expect(first('analytics', 3)).toEqual(['Visit source', 'ph_* (PostHog)', 'posthog (session replay)'])
})

test('a key says where it lives, and a label speaks French', () => {
  const shown = (name: string) => {
    const entry = ENTRIES.find((one) => one.name.en === name)
    return [entry?.storage, entry?.category, entry?.name.fr]
  }
  expect(shown('finance_portfolios_v1')).toEqual(['localStorage', 'necessary', 'finance_portfolios_v1'])
  expect(shown('talvo_pending_tool')).toEqual(['sessionStorage', 'necessary', 'talvo_pending_tool'])
  expect(shown('talvo_q_*')).toEqual(['sessionStorage', 'necessary', 'talvo_q_*'])
  expect(shown('Visit source')).toEqual(['memory', 'analytics', 'Provenance de la visite'])
})
