// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { Button } from './Button'

test('a button that is pressed by keyboard has the focus again after its work, also in Chrome 109', () => {
  const { rerender } = render(<Button>Refresh</Button>)
  const button = screen.getByRole('button')
  button.focus()
  // This browser removes the focus while a button is being disabled, others a moment later.
  const setAttribute = button.setAttribute.bind(button)
  button.setAttribute = (name, value) => {
    if (name === 'disabled') button.blur()
    setAttribute(name, value)
  }
  rerender(<Button loading>Refresh</Button>)
  expect(document.activeElement).toBe(document.body)
  rerender(<Button>Refresh</Button>)
  expect(document.activeElement).toBe(button)
})
