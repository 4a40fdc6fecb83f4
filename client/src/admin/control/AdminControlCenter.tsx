import { Calculator, type LucideIcon, Power, Sparkles, Tag, Wrench } from 'lucide-react'
import { useTexts } from '../../state/language/useTexts'
import '../../ui/surface/surface.css'
import { AdminTab } from '../kit/AdminTab'
import { Notice } from '../kit/Notice'
import { Skeleton } from '../kit/Skeletons'
import { ErrorState } from '../kit/states'
import {
  type ControlSwitch,
  FEATURE_SWITCHES,
  MAINTENANCE_SWITCH,
  MARKER_SWITCHES,
  TOOL_SWITCHES,
} from './catalogue'
import './controlCenter.css'
import { ControlLine } from './ControlLine'
import { TEXTS } from './texts'
import { useControls } from './useControls'

const CARDS: readonly {
  name: 'maintenance' | 'features' | 'markers' | 'tools'
  icon: LucideIcon
  switches: readonly ControlSwitch[]
}[] = [
  { name: 'maintenance', icon: Wrench, switches: [MAINTENANCE_SWITCH] },
  { name: 'features', icon: Sparkles, switches: FEATURE_SWITCHES },
  { name: 'markers', icon: Tag, switches: MARKER_SWITCHES },
  { name: 'tools', icon: Calculator, switches: TOOL_SWITCHES },
]

/** Takes parts of the application, or all of it, out of service and back. */
export function AdminControlCenter() {
  const text = useTexts(TEXTS)
  const { rows, isLoading, loadError, saveError, retry, askFor, update } = useControls()
  const isSomethingOff = [...rows.values()].some(({ disabled }) => disabled)
  const failure = saveError ?? loadError
  return (
    <div className="control-center" data-something-off={isSomethingOff}>
      <AdminTab icon={Power} title={text.title} intro={failure ? undefined : text.intro}>
        {failure && (
          <ErrorState
            title={saveError ? text.saveFailed : text.loadFailed}
            message={failure}
            retryLabel={text.retry}
            onRetry={retry}
          />
        )}
        {!failure && isLoading && (
          <div className="control-center__loading" aria-busy="true">
            <Skeleton height={120} />
            <Skeleton height={280} />
            <Skeleton height={280} />
          </div>
        )}
        {/* Hidden, not removed, so that it keeps what was typed. */}
        <div className="control-center__cards" hidden={failure !== null || isLoading}>
          {isSomethingOff && <Notice tone="warning">{text.somethingOff}</Notice>}
          {CARDS.map(({ name, icon: Icon, switches }) => (
            <section key={name} className="glass-panel control-card">
              <h2>
                <Icon size={18} aria-hidden />
                {text[name]}
              </h2>
              <p className="control-card__hint">{text[`${name}Hint`]}</p>
              <ul className="control-card__lines">
                {switches.map((control) => (
                  <ControlLine
                    key={control.key}
                    control={control}
                    row={rows.get(control.key)}
                    askFor={askFor}
                    update={update}
                  />
                ))}
              </ul>
            </section>
          ))}
        </div>
      </AdminTab>
    </div>
  )
}
