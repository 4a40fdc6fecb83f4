import { CloudOff } from 'lucide-react'
import { useTexts } from '../../state/language/useTexts'
import '../panel/panel.css'
import './dashboard.css'
import { TEXTS } from './texts'

/** Shown in place of an empty portfolio, while the cloud may still have a full one. */
export function AwaitedPortfolio() {
  const text = useTexts(TEXTS)
  return (
    <div
      className="dashboard__columns dashboard__awaited"
      data-side="wide"
      role="status"
      aria-busy="true"
      aria-label={text.awaited}
    >
      <div className="skeleton" style={{ height: 480 }} />
      <div className="dashboard__side">
        <div className="skeleton" style={{ height: 280 }} />
        <div className="skeleton" style={{ height: 180 }} />
      </div>
    </div>
  )
}

/** Shown when the cloud hasn't answered in time: the person may go on. */
export function SilentCloud() {
  const text = useTexts(TEXTS)
  return (
    <p className="panel-note" role="status">
      <CloudOff size={15} aria-hidden />
      <span>{text.cloudSilent}</span>
    </p>
  )
}
