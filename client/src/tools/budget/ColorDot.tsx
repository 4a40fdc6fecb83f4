import './colorDot.css'

/** The colour by which a person or a section is known. */
export const ColorDot = ({ color }: { color: string }) => (
  <i className="budget-dot" style={{ background: color }} aria-hidden />
)
