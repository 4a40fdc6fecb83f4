import { useEffect, useState } from 'react'
import { type TickerSearchResult, tickerService } from '../../services/market/tickerService'
import { useAuth } from '../../state/auth/authContext'
import { searchError } from './holdingForm'

const PAUSE_MS = 300
export const MIN_QUERY_LENGTH = 2

interface Search {
  /** What was searched, and by whom: a guest may have to sign in before there are results. */
  query: string
  person?: string
  results: readonly TickerSearchResult[]
  error: ReturnType<typeof searchError> | null
}

const NOTHING: Search = { query: '', results: [], error: null }

/** Looks symbols up at each pause in typing; only the answer to the latest question counts. */
export function useTickerSearch(typed: string) {
  const [search, setSearch] = useState(NOTHING)
  const person = useAuth().user?.id
  const query = typed.trim()
  const isLongEnough = query.length >= MIN_QUERY_LENGTH
  useEffect(() => {
    if (!isLongEnough) return
    let current = true
    const timer = setTimeout(() => {
      tickerService.searchTickers(query).then(
        (results) => current && setSearch({ query, person, results, error: null }),
        (error: unknown) => current && setSearch({ query, person, results: [], error: searchError(error) }),
      )
    }, PAUSE_MS)
    return () => {
      current = false
      clearTimeout(timer)
    }
  }, [query, person, isLongEnough])

  const isAnswered = search.query === query && search.person === person
  return {
    results: isLongEnough && isAnswered ? search.results : [],
    error: isLongEnough && isAnswered ? search.error : null,
    isSearching: isLongEnough && !isAnswered,
  }
}
