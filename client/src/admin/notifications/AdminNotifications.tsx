import { useEffect, useLayoutEffect, useRef } from 'react'
import { useStore } from '../../lib/store'
import { isFocusLost } from '../../ui/overlay/focus'
import { AdminTab } from '../kit/AdminTab'
import '../kit/views.css'
import { BroadcastForm } from './composer/BroadcastForm'
import { composer } from './composer/composer'
import { BroadcastHistory } from './history/BroadcastHistory'
import { useHistoryFilter } from './history/useHistoryFilter'
import { TEXTS } from './texts'

/** Messages to everybody: one view writes them, the other lists and corrects them. */
export function AdminNotifications() {
  // A layout effect, so that a draft from the last visit is there from the first paint.
  useLayoutEffect(() => composer.enter(), [])
  const { view, target, revision } = useStore(composer.state)
  const filter = useHistoryFilter()
  const current = useRef<HTMLButtonElement>(null)
  // The button that was pressed may have disappeared with its view.
  useEffect(() => {
    if (view && isFocusLost()) current.current?.focus()
  }, [view])

  const views = { compose: target ? TEXTS.editing : TEXTS.compose, history: TEXTS.history }
  return (
    <AdminTab
      lang="en"
      title={TEXTS.title}
      intro={
        <p>
          {TEXTS.introBefore}
          <strong>{TEXTS.introPlace}</strong>.
        </p>
      }
    >
      <div className="admin-views" role="group" aria-label={TEXTS.views}>
        {(['compose', 'history'] as const).map((key) => (
          <button
            key={key}
            ref={key === view ? current : undefined}
            type="button"
            aria-pressed={key === view}
            onClick={() => composer.show(key)}
          >
            {views[key]}
          </button>
        ))}
      </div>
      {view === 'compose' ? <BroadcastForm /> : <BroadcastHistory filter={filter} revision={revision} />}
    </AdminTab>
  )
}
