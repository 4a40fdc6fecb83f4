import { formatShareText } from '../../lib/shareText'
import { useLanguage } from '../../state/language/LanguageProvider'
import { PanelHeading } from '../../ui/collapsible/PanelHeading'
import '../../ui/surface/surface.css'
import { GlossaryTip } from '../../ui/tooltip/GlossaryTip'
import type { Overlap } from '../figures/groupings'
import { useTickerName } from '../figures/useHoldingName'
import './dashboard.css'

/** What stands in several accounts at once. */
export function OverlapPanel({ overlaps }: { overlaps: readonly Overlap[] }) {
  const { t, language } = useLanguage('portfolio', 'glossary')
  const nameOf = useTickerName()
  return (
    <section className="surface-flat panel overlap-panel">
      <PanelHeading>
        {t('info.overlap')}
        <GlossaryTip fieldKey="portfolio.overlap" />
      </PanelHeading>
      <p>{t('info.overlapDesc')}</p>
      {overlaps.map(({ ticker, total, accounts }) => (
        <div key={ticker} className="overlap">
          <strong>{nameOf(ticker)}</strong>
          <dl className="ledger" data-ph-mask="">
            {[...accounts].map(([account, value]) => (
              <div key={account}>
                <dt title={account}>{account}</dt>
                <dd>{formatShareText(value, total, language)}</dd>
              </div>
            ))}
          </dl>
        </div>
      ))}
    </section>
  )
}
