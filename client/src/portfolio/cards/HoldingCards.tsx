import { useEffect } from 'react'
import type { Holding } from '../../state/portfolio/types'
import { useFirstInSight, useHoldingsTable, useTableSlice } from '../table/tableStore'
import './cards.css'
import { HoldingCard } from './HoldingCard'

/** The height of a usual card. */
const CARD_PX = 120

interface HoldingCardsProps {
  /** Sorted. */
  holdings: readonly Holding[]
  totalValueCad: number
}

export function HoldingCards({ holdings, totalValueCad }: HoldingCardsProps) {
  const table = useHoldingsTable()
  const hasOpenCard = useTableSlice(({ openCard }) => openCard !== null)
  // Scrolling closes an open card: the person has changed their mind.
  useEffect(() => {
    if (!hasOpenCard) return
    const close = () => table.patch({ openCard: null })
    window.addEventListener('scroll', close, { capture: true, passive: true })
    return () => window.removeEventListener('scroll', close, { capture: true })
  }, [table, hasOpenCard])
  const { hasAll, shown } = useFirstInSight(holdings, CARD_PX)
  return (
    <ul className="holding-cards" data-first={!hasAll || undefined}>
      {shown.map((holding, position) => (
        <HoldingCard key={holding.id} holding={holding} position={position} totalValueCad={totalValueCad} />
      ))}
    </ul>
  )
}
