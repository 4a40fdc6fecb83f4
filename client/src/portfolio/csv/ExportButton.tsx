import { Download } from 'lucide-react'
import { useState } from 'react'
import { LazySection } from '../../blocks/errorBoundary/LazySection'
import { onDemand } from '../../lib/onDemand'
import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { Button } from '../../ui/button/Button'
import type { ColumnSettings } from '../columns/columnSettings'
import '../panel/panel.css'
import { TEXTS } from './exportTexts'

const ExportDialog = onDemand(async () => (await import('./ExportDialog')).ExportDialog)

export function ExportButton({ columns }: { columns: ColumnSettings }) {
  const text = useTexts(TEXTS)
  const { hasFeature } = useAuth()
  const { overviewMode, displayHoldings } = usePortfolio()
  const [isOpen, setIsOpen] = useState(false)
  if (!hasFeature('csv_export')) return null
  return (
    <>
      <Button
        size="sm"
        disabled={overviewMode || displayHoldings.length === 0}
        title={overviewMode ? text.unavailable : text.exportCsv}
        aria-label={text.exportCsv}
        onClick={() => setIsOpen(true)}
      >
        <Download size={15} aria-hidden />
        <span className="wide-only">{text.exportCsv}</span>
      </Button>
      {isOpen && (
        <LazySection heightPx={0}>
          <ExportDialog columns={columns} onClose={() => setIsOpen(false)} />
        </LazySection>
      )}
    </>
  )
}
