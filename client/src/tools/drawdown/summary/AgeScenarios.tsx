import { formatCurrency } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../kit/layout/layout.css'
import { ResponsiveYearTable } from '../../kit/results/ResponsiveYearTable'
import type { AgeScenario } from './comparison'
import './summary.css'
import { SUMMARY_TEXTS } from './texts'

interface AgeScenariosProps {
  scenarios: readonly AgeScenario[]
  /** The plan's age of retirement. */
  retirementAge: number
  strategyName: string
}

/** What retiring sooner or later would change. */
export function AgeScenarios({ scenarios, retirementAge, strategyName }: AgeScenariosProps) {
  const { language } = useLanguage()
  const text = SUMMARY_TEXTS[language]
  const money = (amount: number) => formatCurrency(amount, language)
  return (
    <>
      <h3 className="summary-part">
        {text.scenarios} — {strategyName}
      </h3>
      <p className="tool-note">{text.scenariosNote}</p>
      <ResponsiveYearTable
        caption={text.scenarios}
        rows={scenarios}
        rowKey={(scenario) => scenario.retirementAge}
        columns={[
          {
            key: 'retirementAge',
            label: text.retirementAge,
            render: ({ retirementAge: age }) =>
              age === retirementAge ? (
                <strong>
                  {age}
                  {text.current}
                </strong>
              ) : (
                age
              ),
          },
          {
            key: 'exhaustionAge',
            label: text.exhaustion,
            render: ({ exhaustionAge }) => exhaustionAge ?? text.lasts,
          },
          { key: 'tax', label: text.scenarioTax, render: (row) => money(row.totalLifetimeTax) },
          { key: 'spending', label: text.scenarioSpending, render: (row) => money(row.netLifetimeSpending) },
          { key: 'balance', label: text.scenarioBalance, render: (row) => money(row.endingBalance) },
        ]}
      />
      <p className="tool-note">
        <em>{text.scenariosClosing}</em>
      </p>
    </>
  )
}
