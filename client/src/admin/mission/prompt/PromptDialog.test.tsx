// @vitest-environment jsdom
import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { expect, test } from 'vitest'
import { PromptDialog } from './PromptDialog'

test.each([
  ['Escape', true, ['closed']],
  ['Close', true, ['marked', 'closed']],
  ['Close', false, ['closed']],
])('left with %s, ticked: %s', async (way, isTicked, expected) => {
  const happened: string[] = []
  render(
    <PromptDialog
      kind="finding"
      count={1}
      prompt="Look into it"
      onMarkActed={() => happened.push('marked')}
      onClose={() => happened.push('closed')}
    />,
  )
  if (isTicked) fireEvent.click(screen.getByRole('checkbox', { name: /^Mark this finding as acted on/ }))
  if (way === 'Escape') fireEvent.keyDown(screen.getByText('Look into it'), { key: 'Escape' })
  else fireEvent.click(screen.getByRole('button', { name: way }))
  await waitFor(() => expect(happened).toEqual(expected))
})
