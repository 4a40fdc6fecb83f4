import { settleConfirm, useConfirmQueue } from '../../state/questions/questions'
import { ConfirmDialog } from './ConfirmDialog'

/** Shows the questions that `confirm` and `notify` ask, one at a time. Used only once in the application. */
export function ConfirmDialogHost() {
  const [request] = useConfirmQueue()
  if (!request) return null
  const { id, resolve: _resolve, trigger: _trigger, ...question } = request
  return (
    <ConfirmDialog
      key={id}
      {...question}
      open
      onConfirm={() => settleConfirm(id, true)}
      onCancel={() => settleConfirm(id, false)}
      onDismiss={() => settleConfirm(id, null)}
    />
  )
}
