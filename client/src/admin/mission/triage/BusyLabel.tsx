import './busyLabel.css'

/** A button's label, and "…" while its work is under way. The button keeps its width. */
export const BusyLabel = ({ isBusy, children }: { isBusy: boolean; children: string }) => (
  <span className="busy-label" data-busy={isBusy}>
    <span>{children}</span>
    {isBusy && <span>…</span>}
  </span>
)
