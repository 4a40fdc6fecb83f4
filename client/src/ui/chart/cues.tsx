/** Makes series distinguishable without colour: each series of a chart gets its own dash pattern. */
export const DASH_PATTERNS = ['0', '6 4', '2 3', '9 3 2 3', '4 2', '1 4'] as const

export const dashFor = (index: number, colorblindCues: boolean) =>
  colorblindCues ? DASH_PATTERNS[index % DASH_PATTERNS.length] : undefined

const RISING = 'M0,6 l6,-6 M-1,1 l2,-2 M5,7 l2,-2'
const FALLING = 'M0,0 l6,6 M-1,5 l2,2 M5,-1 l2,2'
const OVERLAY = 'rgba(255,255,255,0.55)'

/** A fill with lines or dots over its colour. Add it to a chart's `defs`. */
export function hatchPattern(id: string, color: string, index: number) {
  const kind = ((index % 4) + 4) % 4
  const path = [RISING, FALLING, undefined, `${RISING} ${FALLING}`][kind]
  return (
    <pattern key={id} id={id} width="6" height="6" patternUnits="userSpaceOnUse">
      <rect width="6" height="6" fill={color} />
      {path ? (
        <path d={path} stroke={OVERLAY} strokeWidth="1.1" />
      ) : (
        <circle cx="3" cy="3" r="1" fill={OVERLAY} />
      )}
    </pattern>
  )
}
