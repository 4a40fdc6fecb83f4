import { CircleAlert, Inbox, LoaderCircle, RotateCw } from 'lucide-react'
import type { CSSProperties, ReactNode } from 'react'
import { Button } from '../../ui/button/Button'
import './states.css'
import { useFocusHandover } from './useFocusHandover'

interface EmptyStateProps {
  icon?: ReactNode
  title: string
  description?: ReactNode
  action?: ReactNode
}

/** Says that there is nothing yet, and what to do about it. */
export const EmptyState = ({ icon = <Inbox size={36} />, title, description, action }: EmptyStateProps) => (
  <div className="admin-empty">
    <span aria-hidden>{icon}</span>
    <h3>{title}</h3>
    {description && <p>{description}</p>}
    {action}
  </div>
)

interface ErrorStateProps {
  title?: string
  message: string
  onRetry?: () => void
  retryLabel?: string
}

export function ErrorState({ title, message, onRetry, retryLabel = 'Retry' }: ErrorStateProps) {
  const panel = useFocusHandover()
  return (
    <div ref={panel} className="admin-error" role="alert">
      <CircleAlert size={20} aria-hidden />
      <div>
        {title && <strong>{title}</strong>}
        <p>{message}</p>
      </div>
      {onRetry && (
        <Button size="sm" className="admin-error__retry" onClick={onRetry}>
          <RotateCw size={14} aria-hidden />
          {retryLabel}
        </Button>
      )}
    </div>
  )
}

/** Shows that something is loading. */
export const Spinner = ({ size = 14, style }: { size?: number; style?: CSSProperties }) => (
  <LoaderCircle
    size={size}
    className="spinning"
    style={{ display: 'inline', verticalAlign: 'middle', ...style }}
    aria-hidden
  />
)

/** The result of the last action. Screen readers read it too. */
export const StatusLine = ({ text, isError = false }: { text: string; isError?: boolean }) => (
  <p className="admin-status" role="status" data-error={isError} data-ph-mask="words">
    {text}
  </p>
)
