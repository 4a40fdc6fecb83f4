import { useId } from 'react'
import { useLanguage } from '../../../state/language/LanguageProvider'
import type { Cell, GuideBlock, GuideTable } from '../library/guide'
import { RrifChart } from '../rrifChart/RrifChart'
import './table.css'

/** An amount, a rate, a year: columns of these are aligned right. */
const FIGURE = /^[~+−]?\$?[\d\s,.]+[%$]?$/

function Table({ caption, headers, rows, footnote }: GuideTable) {
  const { language } = useLanguage()
  const captionId = useId()
  const say = (cell: Cell = '') => (typeof cell === 'string' ? cell : cell[language])
  const isOfFigures = headers.map((_, column) => rows.every((row) => FIGURE.test(say(row[column]))))
  return (
    // Can take the focus, so that the arrow keys scroll it.
    <section className="guide-table" aria-labelledby={captionId} tabIndex={0}>
      <table data-columns={headers.length}>
        <caption id={captionId}>
          <span>{say(caption)}</span>
        </caption>
        <thead>
          <tr>
            {headers.map((header, column) => (
              <th key={column} scope="col" data-figures={isOfFigures[column]}>
                {say(header)}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {rows.map(([name, ...cells], row) => (
            <tr key={row}>
              <th scope="row" data-figures={isOfFigures[0]}>
                {say(name)}
              </th>
              {cells.map((cell, column) => (
                <td key={column} data-figures={isOfFigures[column + 1]}>
                  {say(cell)}
                </td>
              ))}
            </tr>
          ))}
        </tbody>
        <tfoot>
          <tr>
            <td colSpan={headers.length}>
              <span>{say(footnote)}</span>
            </td>
          </tr>
        </tfoot>
      </table>
    </section>
  )
}

export function Block({ block }: { block: GuideBlock }) {
  const { language } = useLanguage()
  if (!('kind' in block)) return <p>{block[language]}</p>
  if (block.kind === 'table') return <Table {...block} />
  return <RrifChart caption={block.caption[language]} subtitle={block.subtitle?.[language]} />
}
