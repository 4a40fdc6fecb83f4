import { Maximize2, Minimize2, RefreshCw } from 'lucide-react'
import { PriceFreshnessLabel } from '../../blocks/freshness/PriceFreshnessLabel'
import { formatNumber } from '../../lib/format'
import { useAuth } from '../../state/auth/authContext'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { useVix, vixBandColor } from '../../state/volatility/volatility'
import { Button } from '../../ui/button/Button'
import { GlossaryTip } from '../../ui/tooltip/GlossaryTip'
import type { CellPreset, ColumnSettings } from '../columns/columnSettings'
import { ExportButton } from '../csv/ExportButton'
import { ImportButton, ImportProgress, useIsImporting } from '../csv/ImportControls'
import { useHoldingsTable } from '../table/tableStore'
import './panel.css'
import { PresetMenu } from './PresetMenu'
import { TEXTS } from './texts'

function VixChip() {
  const { language } = useLanguage()
  const { session } = useAuth()
  const vix = useVix(session !== null)
  if (!session) return null
  // Its place is kept until it has loaded: the buttons may have to stand below it.
  if (!vix) {
    return (
      <span className="vix-chip" style={{ visibility: 'hidden' }} aria-hidden>
        VIX 00.0
      </span>
    )
  }
  return (
    <span className="vix-chip">
      <span style={{ background: vixBandColor(vix.value) }} aria-hidden />
      VIX {formatNumber(vix.value, language, 1)}
      <GlossaryTip fieldKey="portfolio.vix" iconSize={13} />
    </span>
  )
}

interface ToolbarProps {
  columns: ColumnSettings
  onPreset: (preset: CellPreset) => void
  isExpanded: boolean
  onExpand: (isExpanded: boolean) => void
}

export function Toolbar({ columns, onPreset, isExpanded, onExpand }: ToolbarProps) {
  const { t } = useLanguage('portfolio', 'glossary')
  const text = useTexts(TEXTS)
  const table = useHoldingsTable()
  const portfolio = usePortfolio()
  const { overviewMode, isRefreshing, displayHoldings, lastRefreshed, lastDeferredCount } = portfolio
  const isImporting = useIsImporting()
  // An import shows its own progress.
  const showsRefresh = isRefreshing && !isImporting
  const expandLabel = isExpanded ? text.collapse : text.expand
  return (
    <div className="holdings-toolbar">
      <VixChip />
      {(lastRefreshed || showsRefresh) && (
        <PriceFreshnessLabel
          lastRefreshed={lastRefreshed}
          lastAttemptFailed={portfolio.lastAttemptFailed}
          isRefreshing={showsRefresh}
          deferredCount={lastDeferredCount}
        />
      )}
      <ImportProgress />
      <div className="holdings-toolbar__buttons">
        <Button
          size="sm"
          variant="primary"
          disabled={overviewMode || isImporting || isRefreshing || displayHoldings.length === 0}
          title={overviewMode ? text.unavailable : t('table.btn.refreshAll')}
          onClick={() => void portfolio.refreshAll().then(table.markChanged)}
        >
          <RefreshCw size={15} className={isRefreshing ? 'spinning' : undefined} aria-hidden />
          <span className="wide-only">{t('table.btn.refreshAll')}</span>
        </Button>
        <ImportButton />
        <PresetMenu preset={columns.preset} onChoose={onPreset} />
        <Button
          size="sm"
          iconOnly
          title={expandLabel}
          aria-label={expandLabel}
          onClick={() => onExpand(!isExpanded)}
        >
          {isExpanded ? <Minimize2 size={15} aria-hidden /> : <Maximize2 size={15} aria-hidden />}
        </Button>
        <ExportButton columns={columns} />
      </div>
    </div>
  )
}
