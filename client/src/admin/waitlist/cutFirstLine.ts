const LONGEST_LINE = 200

export const cutFirstLine = (line: string) =>
  line.length > LONGEST_LINE ? `${line.slice(0, LONGEST_LINE)}…` : line
