const MONTHS_SHORT = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec']
const MOST_CHARACTERS = 12

/** "Mar 7", from the dates that analytics services write. Other texts stay as they are, if they are short. */
export function shortDateLabel(date: string | number | null | undefined): string {
  const text = String(date ?? '').trim()
  const [, month, day] = /^\d{4}-(\d{2})-(\d{2})/.exec(text) ?? []
  if (month) {
    const name = MONTHS_SHORT[Number(month) - 1]
    return name ? `${name} ${Number(day)}` : text
  }
  const [, dayFirst, name] = /^(\d{1,2})-([a-z]{3})-\d{4}/i.exec(text) ?? []
  return name ? `${name} ${Number(dayFirst)}` : text.slice(0, MOST_CHARACTERS)
}

/** Makes a name fit under or beside its bar. One that is too long loses its end, and gets three dots. */
export const shorten = (name: string, length: number) =>
  name.length > length ? `${name.slice(0, length - 2)}...` : name
