import './serviceCard.css'

interface QuoteDepthBarProps {
  primary: number
  degraded: number
  failed: number
  label: string
  /** Pixels. */
  height?: number
}

/** How many prices came from the first source, and how many from those that replace it. */
export function QuoteDepthBar({ label, height = 8, ...counts }: QuoteDepthBarProps) {
  const { primary, degraded, failed } = counts
  const total = primary + degraded + failed
  return (
    <div className="quote-depth" role="img" aria-label={label} style={{ height }}>
      {(['primary', 'degraded', 'failed'] as const).map(
        (depth) =>
          counts[depth] > 0 && (
            <div key={depth} data-depth={depth} style={{ width: `${(counts[depth] / total) * 100}%` }} />
          ),
      )}
    </div>
  )
}
