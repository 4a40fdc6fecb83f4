/** For who doesn't tell green from red. */
export const deltaArrow = (change: number) => (change > 0 ? '▲' : change < 0 ? '▼' : '')
