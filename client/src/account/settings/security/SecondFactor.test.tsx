// @vitest-environment jsdom
import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { expect, test } from 'vitest'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { SecondFactor } from './SecondFactor'
import type { SecondFactorSetting } from './useSecondFactor'

test('after a code that was refused, the next one can be typed at once', async () => {
  const setting = {
    enrolment: { factorId: 'app', qrCode: '', secret: 'KEY' },
    code: '000000',
    error: '',
    verify: async () => {},
  } as SecondFactorSetting
  render(
    <LanguageProvider>
      <SecondFactor setting={setting} />
    </LanguageProvider>,
  )
  const button = screen.getByRole('button', { name: 'Verify' })
  button.focus()
  fireEvent.click(button)
  await waitFor(() => expect(document.activeElement).toBe(screen.getByLabelText('6-digit code')))
})
