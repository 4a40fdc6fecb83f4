/*
 * Shows calculator parts with made-up amounts, in two halves. The first holds offers and toggles,
 * whose local state lets them respond to clicks while the action buttons do nothing. The second
 * turns fixed numbers into segments and table rows, formatted in the current language. Both halves
 * are joined in one section at the end.
 */
import { useState } from 'react'
import { formatCurrency } from '../../src/lib/format'
import { useLanguage } from '../../src/state/language/LanguageProvider'
import { ImportBtn } from '../../src/tools/kit/layout/ImportBtn'
import { DebtTypePill } from '../../src/tools/kit/notices/DebtTypePill'
import { PlanStatusHero } from '../../src/tools/kit/notices/PlanStatusHero'
import { RestoredBanner } from '../../src/tools/kit/notices/RestoredBanner'
import { SuggestionCallout } from '../../src/tools/kit/notices/SuggestionCallout'
import { ProportionBar } from '../../src/tools/kit/results/ProportionBar'
import { ResponsiveYearTable } from '../../src/tools/kit/results/ResponsiveYearTable'
import { toBreakdownSegments } from '../../src/tools/kit/results/shares'
import { InputGroup } from '../../src/ui/collapsible/InputGroup'
import { FieldRow } from '../../src/ui/fields/FieldRow'
import { DisclosureToggle, TogglePill } from '../../src/ui/toggles/toggles'

/**
 * Used by position: the loan parts take one colour each, and the year table gets the same list for
 * its series.
 */
const COLORS = ['#2563eb', '#16a34a', '#f59e0b']
/**
 * Gives 6000, 12000 and 18000 paid with gains of 0, 400 and 800. The first year therefore covers a
 * series whose value is zero.
 */
const ROWS = [2027, 2028, 2029].map((year, index) => ({ year, paid: 6000 * (index + 1), gains: 400 * index }))

/**
 * The toggles and the debt type are controlled from here. Without these states they would stay at
 * their first value when clicked.
 */
function Offers() {
  const [isOn, setIsOn] = useState(true)
  const [isOpen, setIsOpen] = useState(false)
  const [debtType, setDebtType] = useState('credit_card')
  return (
    <>
      <p>
        <SuggestionCallout
          tool="mortgage"
          pillLabel="Mortgage"
          value="$2,400"
          actionLabel="Use"
          onAction={() => {}}
        />
      </p>
      <p>
        <ImportBtn label="From your portfolio" value="$12,000" onClick={() => {}} />
      </p>
      <p>
        <TogglePill checked={isOn} onToggle={() => setIsOn(!isOn)}>
          Today’s dollars
        </TogglePill>{' '}
        <DisclosureToggle open={isOpen} onToggle={() => setIsOpen(!isOpen)}>
          More
        </DisclosureToggle>{' '}
        <DebtTypePill value={debtType} onChange={setDebtType} />
      </p>
      <RestoredBanner onDismiss={() => {}} onClear={() => {}} autoDismissMs={0} />
      <InputGroup title="Fees" badge="2">
        <FieldRow label="Each year" error="Enter an amount.">
          $120
        </FieldRow>
      </InputGroup>
    </>
  )
}

/**
 * The two status heroes cover a plan that runs out at 85, five years before its target of 90, and
 * one with no depletion age.
 */
function Results() {
  const { language } = useLanguage()
  // Closes over the current language, so a language change reformats the segments, the totals and
  // the cells together.
  const money = (amount: number) => formatCurrency(amount, language)
  // Label and colour are matched to the amount by index. Fees are 600 of 82,600, about 0.7%, which
  // tests a very thin segment. The empty-string fallbacks satisfy the type checker and are not
  // reached with three amounts.
  const parts = [52_000, 30_000, 600].map((value, index) => ({
    label: ['Principal', 'Interest', 'Fees'][index] ?? '',
    value,
    color: COLORS[index] ?? '',
  }))
  // Both bars get the same segments, so differences between them come from `size` and `legend`
  // alone.
  const segments = toBreakdownSegments(parts, money, language)
  return (
    <>
      <PlanStatusHero depletionAge={85} targetAge={90} />
      <PlanStatusHero depletionAge={null} targetAge={90} />
      <ProportionBar segments={segments} ariaLabel="What a loan costs" />
      <ProportionBar segments={segments} ariaLabel="What a loan costs" size="tall" legend="list" />
      <ResponsiveYearTable
        caption="Each year"
        mobileMode="minibar"
        viewToggle={{ compactLabel: 'Compact', tableLabel: 'Table' }}
        rows={ROWS}
        rowKey={({ year }) => year}
        barGroup={{
          // The order here must match `colors`, `labels` and `keys`, since they are parallel
          // lists. For 2028 it is [12000, 400], and the balance column adds these to 12400.
          values: ({ paid, gains }) => [paid, gains],
          colors: COLORS,
          labels: ['Paid in', 'Gains'],
          keys: ['paid', 'gains'],
          formatTotal: money,
        }}
        columns={[
          { key: 'year', label: 'Year', render: ({ year }) => year },
          { key: 'paid', label: 'Paid in', render: ({ paid }) => money(paid) },
          { key: 'gains', label: 'Gains', render: ({ gains }) => money(gains) },
          { key: 'balance', label: 'Balance', render: ({ paid, gains }) => money(paid + gains) },
        ]}
      />
    </>
  )
}

/**
 * `Section` has to be a component and not an element, because the page renders it as a tag.
 */
export const section = {
  title: 'Calculators',
  order: 80,
  Section: () => (
    <>
      <Offers />
      <Results />
    </>
  ),
}
