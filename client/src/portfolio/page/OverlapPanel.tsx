import { formatShareText } from '../../lib/shareText'
import { useLanguage } from '../../state/language/LanguageProvider'
import { isCashTicker } from '../../state/portfolio/cashTicker'
import { GlossaryTip } from '../../ui/tooltip/GlossaryTip'
import type { Overlap } from '../figures/groupings'
import { useShownAccountName } from '../figures/useShownAccountName'
import { useTickerName } from '../figures/useHoldingName'
import { ChartSection } from './ChartSection'
import './dashboard.css'

/** Securities that are held in several accounts at once. */
export function OverlapPanel({ overlaps }: { overlaps: readonly Overlap[] }) {
  const { t, language } = useLanguage('portfolio', 'glossary')
  const nameOf = useTickerName()
  const accountName = useShownAccountName()
  return (
    <ChartSection
      title={t('info.overlap')}
      icon={<GlossaryTip fieldKey="portfolio.overlap" />}
      subtitle={t('info.overlapDesc')}
    >
      {overlaps.map(({ ticker, total, accounts }) => (
        <div key={ticker} className="overlap">
          <strong translate={isCashTicker(ticker) ? undefined : 'no'}>{nameOf(ticker)}</strong>
          <dl className="ledger" data-ph-mask="">
            {[...accounts].map(([account, value]) => (
              <div key={account}>
                <dt title={accountName(account)}>{accountName(account)}</dt>
                <dd>{formatShareText(value, total, language)}</dd>
              </div>
            ))}
          </dl>
        </div>
      ))}
    </ChartSection>
  )
}
