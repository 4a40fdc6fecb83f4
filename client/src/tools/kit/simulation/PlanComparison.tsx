import type { ReactNode } from 'react'
import { useTexts } from '../../../state/language/useTexts'
import '../layout/layout.css'
import { TEXTS } from './savedPlansTexts'
import './savedPlans.css'

/** One line of the comparison. */
export interface PlanFigure<S> {
  label: string
  valueOf: (summary: S) => ReactNode
}

interface PlanComparisonProps<S> {
  plans: readonly { id: string; name: string; summary: S }[]
  figures: readonly PlanFigure<S>[]
  note: string
}

export function PlanComparison<S>({ plans, figures, note }: PlanComparisonProps<S>) {
  const text = useTexts(TEXTS)
  return (
    <div className="plan-comparison">
      <table>
        <thead>
          <tr>
            <th scope="col">{text.comparison}</th>
            {plans.map(({ id, name }) => (
              <th key={id} scope="col" title={name}>
                {name}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {figures.map(({ label, valueOf }) => (
            <tr key={label}>
              <th scope="row">{label}</th>
              {plans.map(({ id, summary }) => (
                <td key={id}>{valueOf(summary)}</td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
      <p className="tool-note">{note}</p>
    </div>
  )
}
