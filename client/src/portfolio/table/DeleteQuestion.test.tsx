// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { loadTexts } from '../../state/language/loadedTexts'
import { DeleteQuestion } from './DeleteQuestion'

test.each(['Yes', 'No'])('a double click on "%s" doesn’t press what takes its place', async (answer) => {
  await loadTexts('en', 'portfolio')
  const [onAnswer, onNext] = [vi.fn(), vi.fn()]
  render(
    <LanguageProvider>
      <DeleteQuestion question="Delete T?" onYes={() => onAnswer('Yes')} onNo={() => onAnswer('No')} />
      <button type="button" onClick={onNext}>
        Next
      </button>
    </LanguageProvider>,
  )
  fireEvent.click(screen.getByRole('button', { name: answer }), { detail: 1 })
  fireEvent.click(screen.getByRole('button', { name: 'Next' }), { detail: 2 })
  expect([onAnswer.mock.calls, onNext.mock.calls.length]).toEqual([[[answer]], 0])
})
