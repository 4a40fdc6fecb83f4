// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import { plannedApi } from '../../../test/plannedApi'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { AdminFeatureFlags } from './AdminFeatureFlags'

vi.mock('../../services/backend/apiFetch', async () => (await import('../../../test/plannedApi')).mockedApi)

test('a group that can’t be created is told beside its form, which keeps what was typed', async () => {
  plannedApi.answers = { 'GET /admin/features': [], 'GET /admin/feature-groups': [] }
  const user = userEvent.setup()
  render(<AdminFeatureFlags />, { wrapper: LanguageProvider })
  await user.click(await screen.findByRole('button', { name: 'Add Group' }))
  const type = (label: string, text: string) => user.type(screen.getByRole('textbox', { name: label }), text)
  await type('Group key', 'taken')
  await type('Label (EN)', 'New')
  await type('Label (FR)', 'Nouveau')
  await user.click(screen.getByRole('button', { name: 'Create' }))
  expect(await screen.findByText('The group was not saved: No connection.')).toBeTruthy()
  expect(screen.getByRole<HTMLInputElement>('textbox', { name: 'Group key' }).value).toBe('taken')
})
