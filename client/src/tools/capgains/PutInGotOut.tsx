import type { ReactNode } from 'react'
import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import '../kit/layout/layout.css'
import './capgains.css'
import type { CapitalGainResult } from './calculation'
import { COMPARISON_TEXTS } from './comparisonTexts'
import { HoverReadout, type ReadoutLine } from './HoverReadout'

interface BarRowProps {
  label: string
  caption: string
  amount: string
  amountCaption: ReactNode
  children: ReactNode
}

const BarRow = ({ label, caption, amount, amountCaption, children }: BarRowProps) => (
  <div className="gain-row">
    <div>
      <strong>{label}</strong>
      <small>{caption}</small>
    </div>
    <div className="gain-row__amount">
      <strong>{amount}</strong>
      <small>{amountCaption}</small>
    </div>
    {children}
  </div>
)

/** What the property has cost beside what its sale brings, on one scale. */
export function PutInGotOut({ result, province }: { result: CapitalGainResult; province: string }) {
  const { language } = useLanguage()
  const text = COMPARISON_TEXTS[language]
  const money = (amount: number) => formatCurrency(amount, language, { abs: true })
  const { acb, sellingCosts, estimatedTax: tax, netProceeds } = result
  const afterCosts = Math.max(0, netProceeds + tax)
  const net = Math.max(0, netProceeds)
  const scale = Math.max(acb, afterCosts)
  const isLoss = result.gain <= 0
  const gain = isLoss ? formatCurrency(afterCosts - acb, language) : `+${money(afterCosts - acb)}`
  const share = (amount: number, whole: number) => `${whole > 0 ? (amount / whole) * 100 : 0}%`

  const lines: (ReadoutLine | false)[] = [
    { key: 'acb', label: text.acb, value: money(acb), tone: 'cost' },
    { key: 'net', label: text.netToYou, value: money(net), tone: 'gain' },
    tax > 0 && { key: 'tax', label: text.taxPaid(province), value: money(tax), tone: 'tax' },
    sellingCosts > 0 && {
      key: 'costs',
      label: text.sellingCosts,
      value: money(sellingCosts),
      tone: 'costs',
    },
    { key: 'gain', label: isLoss ? text.loss : text.gain, value: gain, tone: isLoss ? 'tax' : 'gain' },
  ]
  const shown = lines.filter((line) => line !== false)
  const [beforeCosts, afterCostsText] = text.sellingNote
  return (
    <section className="gain-block">
      <h3>{text.title}</h3>
      <HoverReadout lines={shown}>
        <BarRow label={text.putIn} caption={text.acb} amount={money(acb)} amountCaption={text.totalCost}>
          <div className="gain-bar" role="img" aria-label={text.costBar} data-line="acb">
            <span data-tone="cost" style={{ width: share(acb, scale) }} />
          </div>
        </BarRow>
      </HoverReadout>
      <HoverReadout lines={shown}>
        <BarRow
          label={text.gotOut}
          caption={text.afterCosts}
          amount={money(afterCosts)}
          amountCaption={
            tax > 0 ? `net\u00a0${money(net)} · ${text.taxWord}\u00a0${money(tax)}` : text.allNet
          }
        >
          <div className="gain-bar" role="img" aria-label={text.netBar}>
            <span data-tone="gain" data-line="net" style={{ width: share(net, scale) }} />
            <span data-tone="tax" data-line="tax" style={{ width: share(tax, scale) }} />
          </div>
        </BarRow>
      </HoverReadout>
      {tax > 0 && (
        <p className="gain-legend">
          <span>
            <i data-tone="gain" aria-hidden />
            {text.netToYou}
          </span>
          <span>
            <i data-tone="tax" aria-hidden />
            {text.taxPaid(province)}
          </span>
        </p>
      )}
      <HoverReadout lines={shown}>
        <p className="gain-callout" data-tone={isLoss ? 'tax' : 'gain'} data-line="gain">
          {isLoss ? text.shortfall : text.capitalGain} <strong>{gain}</strong>
        </p>
      </HoverReadout>
      {sellingCosts > 0 && (
        <HoverReadout lines={shown}>
          <p className="tool-note" data-line="costs">
            {beforeCosts}
            <strong>{money(sellingCosts)}</strong>
            {afterCostsText}
          </p>
        </HoverReadout>
      )}
    </section>
  )
}
