import './layout/layout.css'

interface TooltipCard {
  punchline: string
  rows: readonly { label: string; text: string }[]
}

/** The body of a tooltip that says the main thing first and then explains its terms. */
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
