// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { signedIn } from '../../../test/signedIn'
import type { AuthSession } from '../../services/auth/storedSession'
import { beginSession, endSession } from '../session/steps/order'
import { AIConsentProvider, useAIConsent } from './AIConsentProvider'

test('one person’s consent never counts for the next', () => {
  const { result } = renderHook(useAIConsent, { wrapper: AIConsentProvider })
  const arrive = (id: string) => act(() => beginSession(signedIn(id).session as AuthSession))
  const leave = (id: string, reason: 'chosen' | 'away') => act(() => void endSession(id, reason))
  const counted: boolean[] = []
  const note = () => counted.push(result.current.hasGranted)

  arrive('ada')
  act(() => void result.current.grant())
  leave('ada', 'away')
  note()
  // A person whose session ended without their asking finds their consent again.
  arrive('ada')
  note()
  leave('ada', 'away')
  arrive('bob')
  note()
  act(() => void result.current.grant())
  leave('bob', 'chosen')
  note()
  arrive('bob')
  note()
  leave('bob', 'chosen')
  expect(counted).toEqual([false, true, false, false, false])
})
