// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { signedIn } from '../../../test/signedIn'
import { FeedbackButton } from '../../blocks/feedback/FeedbackButton'
import type { MaintenanceNotice } from '../../data/controls'
import { AuthContext } from '../../state/auth/authContext'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { MaintenanceBanner } from './MaintenanceBanner'

test('a dialog that is open when Talvo closes for maintenance can’t be used, but “Try again” can', () => {
  const page = (maintenance: MaintenanceNotice | null) => (
    <LanguageProvider>
      <AuthContext value={{ ...signedIn('ada'), maintenance }}>
        <MaintenanceBanner />
        <FeedbackButton toolKey="savings" toolLabel="Savings" />
      </AuthContext>
    </LanguageProvider>
  )
  const { rerender } = render(page(null))
  fireEvent.click(screen.getByRole('button', { name: 'Feedback' }))
  const typing = screen.getByRole('textbox')
  typing.focus()

  rerender(page({ level: 'hard', message_en: null, message_fr: null, eta: null }))
  const door = screen.getByRole('alertdialog')
  expect(door.closest('[inert]')).toBeNull()
  expect(door.contains(document.activeElement)).toBe(true)

  rerender(page(null))
  expect(document.activeElement).toBe(typing)
})
