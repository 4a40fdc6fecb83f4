import type { BroadcastRecord } from '../../../data/wire/admin/broadcasts'
import { Button } from '../../../ui/button/Button'
import { broadcastDate } from '../broadcast'
import { TEXTS } from '../texts'
import './composer.css'

interface CorrectionBannerProps {
  target: BroadcastRecord
  onCancel: () => void
}

/** Says that everybody has this text already. */
export const CorrectionBanner = ({ target, onCancel }: CorrectionBannerProps) => (
  <div className="broadcast-correction">
    <p>
      <strong>{TEXTS.correcting}</strong>
      <br />
      {TEXTS.correctingHint(broadcastDate(target.created_at), target.sent_count)}
    </p>
    <Button size="sm" onClick={onCancel}>
      {TEXTS.cancel}
    </Button>
  </div>
)
