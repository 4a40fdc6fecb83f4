import { RotateCcw } from 'lucide-react'
import type { ReactNode } from 'react'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Button } from '../../../ui/button/Button'
import type { ToolAutosaveHandle } from '../form/useToolForm'
import { AutoSaveButton } from '../notices/AutoSaveButton'
import { RestoredBanner } from '../notices/RestoredBanner'
import './layout.css'

interface ToolHeaderProps {
  title: ReactNode
  subtitle?: ReactNode
  icon?: ReactNode
  autoSave?: ToolAutosaveHandle
  marginBottom?: number
  extra?: ReactNode
}

/** The name of a calculator, what can be done with its whole form, and whether that came back from a former visit. */
export function ToolHeader({ title, subtitle, icon, autoSave, marginBottom = 24, extra }: ToolHeaderProps) {
  const { t } = useLanguage()
  return (
    <header className="tool-header" style={{ marginBottom }}>
      <div className="tool-header__row">
        {icon}
        <h2 className="tool-title">{title}</h2>
        {(extra || autoSave) && (
          <div className="tool-header__actions">
            {extra}
            {autoSave && (
              <>
                <AutoSaveButton {...autoSave} />
                <Button variant="reset" size="sm" onClick={autoSave.handleReset}>
                  <RotateCcw size={14} aria-hidden />
                  {t('tools.reset')}
                </Button>
              </>
            )}
          </div>
        )}
      </div>
      {subtitle && <div className="tool-header__subtitle">{subtitle}</div>}
      {autoSave?.restoredBanner && <RestoredBanner onDismiss={autoSave.dismissBanner} />}
    </header>
  )
}
