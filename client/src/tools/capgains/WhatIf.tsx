import { CAPITAL_GAINS_INCLUSION_RATE_LOW } from '../../data/taxYear/federal'
import { formatCurrency, formatPercent } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import '../kit/layout/layout.css'
import './capgains.css'
import { type CapitalGainResult, computeCapitalGain, type SaleInput, splitProceeds } from './calculation'
import { COMPARISON_TEXTS } from './comparisonTexts'
import { HoverReadout, type ReadoutLine } from './HoverReadout'

interface ScenarioProps {
  sale: SaleInput
  type: 'primary' | 'revenue'
}

/** The same sale, taxed as one kind of property. */
function Scenario({ sale, type }: ScenarioProps) {
  const { language } = useLanguage()
  const text = COMPARISON_TEXTS[language]
  const money = (amount: number) => formatCurrency(amount, language, { abs: true })
  const result = computeCapitalGain({ ...sale, propertyType: type })
  const { acb, gain, sellingCosts, estimatedTax: tax, netProceeds } = result
  const parts = splitProceeds(sale.salePrice, result)
  const isLoss = gain <= 0
  const isPrimary = type === 'primary'
  const inclusion = `${formatPercent(CAPITAL_GAINS_INCLUSION_RATE_LOW * 100, language, 0)} ${text.inclusion}`
  const remark = isPrimary
    ? { words: isLoss ? text.lossNotDeductible : text.fullyExempt, tone: isLoss ? undefined : 'gain' }
    : { words: isLoss ? text.lossDeductible : inclusion, tone: isLoss ? 'gain' : 'tax' }
  const name = (
    <>
      <strong>{text[type]}</strong> · <span data-tone={remark.tone}>{remark.words}</span>
    </>
  )
  const lines: (ReadoutLine | false)[] = [
    { key: 'acb', label: text.acb, value: money(acb), tone: 'cost' },
    sellingCosts > 0 && {
      key: 'costs',
      label: text.sellingCosts,
      value: money(sellingCosts),
      tone: 'costs',
    },
    (isPrimary || tax > 0) && {
      key: 'tax',
      label: text.taxPaid(sale.province),
      value: money(tax),
      tone: 'tax',
    },
    { key: 'net', label: text.netToYou, value: money(netProceeds), tone: 'gain' },
  ]
  const width = (amount: number) => ({ width: `${(amount / sale.salePrice) * 100}%` })
  return (
    <HoverReadout
      heading={
        <p className="gain-readout__heading" data-tone={tax > 0 ? 'tax' : 'gain'}>
          {text[type]} · {remark.words}
          <small>
            {isLoss ? text.sameLoss : text.sameGain} · {money(gain)}
          </small>
        </p>
      }
      lines={lines.filter((line) => line !== false)}
    >
      <div className="gain-row" data-wraps="true">
        <p>{name}</p>
        <p className="gain-row__amount">
          <span data-tone={tax > 0 ? 'tax' : 'gain'}>{text.taxOf(money(tax))}</span>
          {'\u00a0· '}
          {text.netOf(money(netProceeds))}
        </p>
        <div className="gain-bar" role="img" aria-label={isPrimary ? text.primaryBar : text.revenueBar}>
          <span data-tone="cost" data-line="acb" style={width(parts.cost)} />
          <span data-tone="costs" data-line="costs" style={width(parts.sellingCosts)} />
          <span data-tone="tax" data-line="tax" style={width(parts.tax)} />
          <span data-tone="gain" data-line="net" style={width(parts.gain)} />
        </div>
      </div>
    </HoverReadout>
  )
}

/** Compares the tax for each kind of property. */
export function WhatIf({ sale, result }: { sale: SaleInput; result: CapitalGainResult }) {
  const { language } = useLanguage()
  const text = COMPARISON_TEXTS[language]
  const isLoss = result.gain <= 0
  const rate = String(Math.round(CAPITAL_GAINS_INCLUSION_RATE_LOW * 100))
  return (
    <section className="gain-block">
      <div className="tool-chart-head">
        <h3>{text.whatIf}</h3>
        <span>
          {isLoss ? text.sameLoss : text.sameGain} · {formatCurrency(result.gain, language, { abs: true })}
        </span>
      </div>
      <Scenario sale={sale} type="primary" />
      <Scenario sale={sale} type="revenue" />
      <p className="tool-note">
        {isLoss ? text.lossNote : text.gainNote(rate)}
        {sale.propertyType === 'mixed' && text.mixedNote}
      </p>
    </section>
  )
}
