import { RotateCcw } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Button } from '../../../ui/button/Button'
import type { ToolAutosaveHandle } from '../form/useToolForm'
import { AutoSaveButton } from '../notices/AutoSaveButton'
import { RestoredBanner } from '../notices/RestoredBanner'
import '../notices/notices.css'
import './layout.css'

interface ToolHeaderProps {
  title: ReactNode
  subtitle?: ReactNode
  icon?: ReactNode
  autoSave?: ToolAutosaveHandle
  marginBottom?: number
  extra?: ReactNode
  /** Known values that the form could take: `ValueOffer`s. */
  offers?: ReactNode
}

/**
 * The name of a calculator, the actions for its whole form, and a notice if the form was restored from an earlier
 * visit.
 */
export function ToolHeader(props: ToolHeaderProps) {
  const { title, subtitle, icon, autoSave, extra, offers } = props
  const isRestored = autoSave?.restoredBanner ?? false
  // Once the line for notices has been shown, it stays, so that the page doesn't move when they come and go.
  const [hasNotices, setHasNotices] = useState(offers !== undefined || isRestored)
  if (isRestored && !hasNotices) setHasNotices(true)
  const { marginBottom = hasNotices ? 0 : 24 } = props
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
      {hasNotices && (
        <div className="tool-notices">
          {isRestored && autoSave && <RestoredBanner onDismiss={autoSave.dismissBanner} />}
          <div className="tool-offers">{offers}</div>
        </div>
      )}
    </header>
  )
}
