/** The arrow beside a change, for anyone who can't tell green from red. */
export const deltaArrow = (change: number) => (change > 0 ? '▲' : change < 0 ? '▼' : '')
