import { STORAGE_KEYS } from '../../data/storageKeys'
import { saveFile } from '../../services/files/saveFile'
import { readKey, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'
import { useExchangeRate } from '../../state/exchangeRates/exchangeRateContext'
import { useTexts } from '../../state/language/useTexts'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { toast } from '../../state/toasts/toasts'
import { Button } from '../../ui/button/Button'
import { Dialog } from '../../ui/dialog/Dialog'
import type { ColumnSettings } from '../columns/columnSettings'
import { useHoldingTotals } from '../figures/useHoldingTotals'
import './csv.css'
import { type ExportMode, exportFileName, holdingsCsv } from './exportHoldings'
import { TEXTS } from './exportTexts'

const lastMode = (): ExportMode =>
  readKey(safeLocalStorage(), STORAGE_KEYS.exportMode) === 'all' ? 'all' : 'visible'

interface ExportDialogProps {
  columns: ColumnSettings
  onClose: () => void
}

/** Asks which fields to write, and writes the file as soon as one answer is pressed. */
export function ExportDialog({ columns, onClose }: ExportDialogProps) {
  const text = useTexts(TEXTS)
  const { displayHoldings } = usePortfolio()
  const { totalValueCad } = useHoldingTotals()
  const { rates } = useExchangeRate()
  const current = lastMode()

  async function write(mode: ExportMode) {
    writeKey(safeLocalStorage(), STORAGE_KEYS.exportMode, mode)
    const csv = holdingsCsv({ mode, holdings: displayHoldings, columns, totalValueCad, rates })
    const file = new Blob([csv], { type: 'text/csv;charset=utf-8;' })
    const { ok, cancelled } = await saveFile(file, exportFileName(new Date()))
    if (!ok && !cancelled) toast.error(text.notSaved)
  }

  return (
    <Dialog open onClose={onClose} title={text.title}>
      {(close) => (
        <div className="csv-export">
          <p>{text.choose}</p>
          {(['visible', 'all'] as const).map((mode) => (
            <button
              key={mode}
              type="button"
              className="csv-export__choice"
              data-selected={mode === current}
              onClick={() => {
                void write(mode)
                close()
              }}
            >
              <strong>{text[mode]}</strong>
              <small>{text[`${mode}Note`]}</small>
            </button>
          ))}
          <div className="csv-card__buttons">
            <Button onClick={close}>{text.cancel}</Button>
          </div>
        </div>
      )}
    </Dialog>
  )
}
