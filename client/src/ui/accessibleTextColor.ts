/** The first rule that lists the colour, by its token or as a hex value, gives the variant for text. */
const RULES: [token: string, names: string[], colors: string[]][] = [
  [
    '--status-success-text',
    ['--accent-green', '--color-success', '--pw-meter-3', '--pw-meter-4'],
    ['#22c55e', '#16a34a', '#10b981', '#34d399', '#4ade80'],
  ],
  [
    '--status-warning-text',
    ['--color-warning', '--accent-amber', '--pw-meter-2'],
    ['#f59e0b', '#fb923c', '#fbbf24', '#eab308', '#facc15', '#f97316', '#d97706'],
  ],
  [
    '--status-danger-text',
    ['--accent-danger', '--pw-meter-1'],
    ['#ef4444', '#f87171', '#e5484d', '#dc2626', '#fca5a5'],
  ],
  ['--accent-pink-text', ['--accent-pink'], ['#b45a3c']],
  ['--accent-blue-text', ['--accent-blue'], ['#2563eb', '#3b82f6', '#60a5fa']],
  ['--accent-purple-text', ['--accent-purple'], ['#7c3aed', '#8b5cf6', '#a78bfa', '#9333ea']],
  ['--accent-rose-text', [], ['#ec4899', '#f472b6', '#db2777']],
]

/** The readable text variant of an accent or status colour. Any other colour is returned unchanged. */
export function accessibleTextColor(color: string): string {
  const given = color.trim()
  const variable = /^var\(\s*(--[\w-]+)/i.exec(given)?.[1]?.toLowerCase()
  if (!given || RULES.some(([token]) => given.includes(token))) return color
  const rule = RULES.find(([, names, colors]) =>
    variable ? names.includes(variable) : colors.includes(given.toLowerCase()),
  )
  return rule ? `var(${rule[0]}, ${given})` : color
}
