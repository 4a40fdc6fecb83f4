import { useTexts } from '../../state/language/useTexts'
import type { Holding } from '../../state/portfolio/types'
import { CELL_SECTIONS, type SectionId } from '../columns/columnSettings'
import { ColumnHeader } from './ColumnHeader'
import { HoldingRow } from './HoldingRow'
import { useScrollWrapper } from './overflow'
import './table.css'
import { TEXTS } from './texts'

interface HoldingsTableProps {
  account: string
  /** Sorted. */
  holdings: readonly Holding[]
  sections: readonly SectionId[]
  /** The person wants a column that this account has nothing for. */
  lacksFundamentals: boolean
  weightTextOf: (holding: Holding) => string
}

/** The holdings of one account. */
export function HoldingsTable({
  account,
  holdings,
  sections,
  lacksFundamentals,
  weightTextOf,
}: HoldingsTableProps) {
  const text = useTexts(TEXTS)
  const wrapperRef = useScrollWrapper()
  return (
    <>
      {lacksFundamentals && <p className="account__note">{text.noFundamentals}</p>}
      <div ref={wrapperRef} className="holdings-scroll" data-no-swipe="">
        <table className="holdings-table">
          <caption className="visually-hidden">{account}</caption>
          <thead>
            <tr>
              <ColumnHeader column="asset" sortField="ticker" minWidth={140} account={account} />
              {sections.map((id) => {
                const section = CELL_SECTIONS.find((candidate) => candidate.id === id)
                return (
                  section && (
                    <ColumnHeader
                      key={id}
                      column={id}
                      sortField={section.sortField}
                      minWidth={section.minWidth}
                      account={account}
                    />
                  )
                )
              })}
              <td className="column-header column-header--actions" />
            </tr>
          </thead>
          <tbody>
            {holdings.map((holding, position) => (
              <HoldingRow
                key={holding.id}
                holding={holding}
                position={position}
                sections={sections}
                weightText={weightTextOf(holding)}
              />
            ))}
          </tbody>
        </table>
      </div>
    </>
  )
}
