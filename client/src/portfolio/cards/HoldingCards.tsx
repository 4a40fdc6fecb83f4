import { useEffect } from 'react'
import type { Holding } from '../../state/portfolio/types'
import { useHoldingsTable, useTableSlice } from '../table/tableStore'
import './cards.css'
import { HoldingCard } from './HoldingCard'

interface HoldingCardsProps {
  /** Sorted. */
  holdings: readonly Holding[]
  totalValueCad: number
}

export function HoldingCards({ holdings, totalValueCad }: HoldingCardsProps) {
  const table = useHoldingsTable()
  const hasOpenCard = useTableSlice(({ openCard }) => openCard !== null)
  // Whoever scrolls on has changed their mind.
  useEffect(() => {
    if (!hasOpenCard) return
    const close = () => table.patch({ openCard: null })
    window.addEventListener('scroll', close, { capture: true, passive: true })
    return () => window.removeEventListener('scroll', close, { capture: true })
  }, [table, hasOpenCard])
  return (
    <ul className="holding-cards">
      {holdings.map((holding, position) => (
        <HoldingCard key={holding.id} holding={holding} position={position} totalValueCad={totalValueCad} />
      ))}
    </ul>
  )
}
