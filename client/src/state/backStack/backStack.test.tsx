// @vitest-environment jsdom
import { render } from '@testing-library/react'
import { expect, test } from 'vitest'
import { handleBack, usePortalBackHandler } from './backStack'

test('Back closes the popup on top, even if one below it was drawn again; without popups it closes nothing', () => {
  const closed: string[] = []
  function Popup({ name, isOpen = true }: { name: string; isOpen?: boolean }) {
    usePortalBackHandler(isOpen, () => closed.push(name))
    return null
  }
  const popups = (dialog: string, isSelectOpen: boolean, isDialogOpen = true) => (
    <>
      <Popup key="dialog" name={dialog} isOpen={isDialogOpen} />
      <Popup key="select" name="select" isOpen={isSelectOpen} />
    </>
  )
  const { rerender } = render(popups('dialog', false))
  rerender(popups('dialog', true))
  rerender(popups('dialog drawn again', true))
  handleBack()
  rerender(popups('dialog drawn again', false))
  handleBack()
  rerender(popups('dialog drawn again', false, false))
  expect(handleBack()).toBe(false)
  expect(closed).toEqual(['select', 'dialog drawn again'])
})
