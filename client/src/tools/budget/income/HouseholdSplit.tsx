import { useState } from 'react'
import { Button } from '../../../ui/button/Button'
import '../../../ui/fields/cells.css'
import { BottomSheet } from '../../../ui/sheet/BottomSheet'
import { TabSelector } from '../../../ui/tabs/TabSelector'
import { ShareFields, SplitTotal } from '../ShareFields'
import { SPLIT_RULES, type SplitRule } from '../form'
import { setCustomShare, setSplitRule } from '../people'
import { SharesText } from '../SharesText'
import { idsOf, isSplitComplete, splitShares, splitTotal } from '../splits'
import { splitRuleLabel } from '../texts'
import type { Budget } from '../useBudget'
import './income.css'

/** How the household shares every line that has no shares of its own. */
export function HouseholdSplit({ budget }: { budget: Budget }) {
  const { text, values, edit, language } = budget
  const { people, splitRule } = values
  const [sharesLine, setSharesLine] = useState<HTMLElement | null>(null)
  const [isOpen, setIsOpen] = useState(false)
  const shares = splitShares(values)
  const total = splitTotal(shares, idsOf(people))
  const choose = (rule: SplitRule) => {
    edit((now) => setSplitRule(now, rule))
    if (rule === 'custom' && splitRule !== 'custom') setIsOpen(true)
  }
  return (
    <div className="budget-household">
      <span className="tool-label">{text.householdSplit}</span>
      <TabSelector
        semantics="radio"
        size="sm"
        ariaLabel={text.householdSplit}
        value={splitRule}
        onChange={choose}
        flipOnActiveClick={false}
        options={SPLIT_RULES.map((key) => ({ key, label: splitRuleLabel(key, language) }))}
      />
      <div ref={setSharesLine} className="budget-household__shares">
        <SharesText people={people} splits={shares} language={language} />
        {!isSplitComplete(total) && <SplitTotal total={total} language={language} />}
        {splitRule === 'custom' && (
          <Button
            variant="link"
            size="sm"
            aria-label={text.editHouseholdSplit}
            aria-haspopup="dialog"
            onClick={() => setIsOpen(true)}
          >
            {text.edit}
          </Button>
        )}
      </div>
      <BottomSheet
        open={isOpen}
        onClose={() => setIsOpen(false)}
        labelledBy="budget-house-title"
        head={<h2 id="budget-house-title">{text.householdSplit}</h2>}
        closeLabel={text.close}
        anchor={sharesLine}
      >
        {(close) => (
          <ShareFields
            budget={budget}
            splits={shares}
            name={text.householdShare}
            onShare={(id, typed) => edit((now) => setCustomShare(now, id, typed))}
          >
            <Button variant="primary" onClick={close}>
              {text.done}
            </Button>
          </ShareFields>
        )}
      </BottomSheet>
    </div>
  )
}
