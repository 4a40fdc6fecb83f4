// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { loadTexts } from '../../state/language/loadedTexts'
import { DeleteQuestion } from './DeleteQuestion'

test('a double click on "Yes" doesn’t press what moves up to its place', async () => {
  await loadTexts('en', 'portfolio')
  const [onYes, onNext] = [vi.fn(), vi.fn()]
  render(
    <LanguageProvider>
      <DeleteQuestion question="Delete T?" onYes={onYes} onNo={() => {}} />
      <button type="button" onClick={onNext}>
        Next
      </button>
    </LanguageProvider>,
  )
  fireEvent.click(screen.getByRole('button', { name: 'Yes' }), { detail: 1 })
  fireEvent.click(screen.getByRole('button', { name: 'Next' }), { detail: 2 })
  expect([onYes.mock.calls.length, onNext.mock.calls.length]).toEqual([1, 0])
})
