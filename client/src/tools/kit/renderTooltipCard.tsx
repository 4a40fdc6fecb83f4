import './layout/layout.css'

interface TooltipCard {
  punchline: string
  rows: readonly { label: string; text: string }[]
}

/** The content of a tooltip: first the main point, then an explanation of each term. */
export const renderTooltipCard = ({ punchline, rows }: TooltipCard) => (
  <span className="tooltip-card">
    <strong>{punchline}</strong>
    {rows.map(({ label, text }) => (
      <small key={label}>
        <strong>{label}</strong> {text}
      </small>
    ))}
  </span>
)
