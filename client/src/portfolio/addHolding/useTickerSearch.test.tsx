// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import { test, vi } from 'vitest'
import { signedIn } from '../../../test/signedIn'
import { tickerService } from '../../services/market/tickerService'
import { AuthContext, GUEST } from '../../state/auth/authContext'
import { useTickerSearch } from './useTickerSearch'

function Search() {
  const { results, error, isSearching } = useTickerSearch('xic')
  return <output>{isSearching ? 'searching' : (error ?? results.map(({ symbol }) => symbol).join())}</output>
}

test('a search that needed an account goes on by itself after the sign-in', async () => {
  const found = { symbol: 'XIC.TO', name: '', type: '', country: null }
  vi.spyOn(tickerService, 'searchTickers')
    .mockRejectedValueOnce(new Error('AUTH_REQUIRED'))
    .mockResolvedValueOnce([found])
  const page = (auth = GUEST) => (
    <AuthContext value={auth}>
      <Search />
    </AuthContext>
  )
  const { rerender } = render(page())
  await screen.findByText('addForm.error.searchSignIn')
  rerender(page(signedIn()))
  screen.getByText('searching')
  await screen.findByText('XIC.TO')
})
