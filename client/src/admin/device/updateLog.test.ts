// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { isPhoneBundle, readUpdateLog, updateState } from './updateLog'

test('the last entry tells how the update of a phone went', () => {
  const cases = [
    ['native', '[{"ts":"x","msg":"ERROR: no network"}]', 'Erreur'],
    ['native', '[{"msg":"ERROR: earlier"},{"msg":"Up to date (1.2)"}]', 'OK'],
    ['native', '[{"msg":"Queued 1.3"}]', 'Vérification'],
    ['native', '[null]', 'Vérification'],
    ['native', '{', 'Vérification'],
    ['Native', '[{"msg":"ERROR"}]', 'Web'],
    ['web', '[{"msg":"ERROR"}]', 'Web'],
  ] as const
  for (const [platform, log, label] of cases) {
    localStorage.setItem('talvo_ota_platform', platform)
    localStorage.setItem('talvo_ota_log', log)
    expect(updateState(isPhoneBundle(), readUpdateLog()).label.fr, `${platform} ${log}`).toBe(label)
  }
})
