import { CircleAlert, CircleCheck, Info, TriangleAlert, X } from 'lucide-react'
import type { ReactNode } from 'react'
import { Button } from '../../ui/button/Button'
import './notice.css'
import { useFocusHandover } from './useFocusHandover'

const ICONS = { info: Info, success: CircleCheck, warning: TriangleAlert, danger: CircleAlert }

interface NoticeProps {
  tone: keyof typeof ICONS
  children: ReactNode
  /** A button that solves the problem. */
  action?: ReactNode
  /** Without it, the notice can't be closed, and stays as long as it is true. */
  onDismiss?: () => void
  dismissLabel?: string
}

/** A line above a tab's content: how something came out, or what to know of the rest. */
export function Notice({ tone, children, action, onDismiss, dismissLabel }: NoticeProps) {
  const panel = useFocusHandover()
  const Icon = ICONS[tone]
  const role = { info: 'note', success: 'status', warning: 'alert', danger: 'alert' }[tone]
  return (
    <div ref={panel} className="admin-notice" role={role} data-tone={tone} data-ph-mask="words">
      <Icon size={18} aria-hidden />
      <p>{children}</p>
      {action}
      {onDismiss && (
        <Button size="sm" iconOnly aria-label={dismissLabel} title={dismissLabel} onClick={onDismiss}>
          <X size={16} aria-hidden />
        </Button>
      )}
    </div>
  )
}
