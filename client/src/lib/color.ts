/** Red, green and blue from 0 to 255, or null for a text that is no hex colour. */
function channelsOf(color: string): [number, number, number] | null {
  const digits = color.trim().replace(/^#/, '')
  const six = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits
  if (!/^[0-9a-f]{6}$/i.test(six)) return null
  const value = Number.parseInt(six, 16)
  return [value >> 16, (value >> 8) & 255, value & 255]
}

const linear = (channel: number) => {
  const share = channel / 255
  return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
}

/** How light a hex colour is, from 0 to 1, as WCAG 2 defines it. */
export function relativeLuminance(color: string): number {
  const channels = channelsOf(color)
  if (!channels) throw new Error(`relativeLuminance: not a hex colour: ${color}`)
  const [red, green, blue] = channels.map(linear) as [number, number, number]
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

export function contrastRatio(one: string, other: string): number {
  const [light, dark] = [relativeLuminance(one), relativeLuminance(other)].sort((a, b) => b - a) as [
    number,
    number,
  ]
  return (light + 0.05) / (dark + 0.05)
}

const WHITE = '#fff'
const INK = '#0b1220'

/** White or near-black, whichever reads better on a six-digit hex colour. */
export function contrastTextColor(background: string, fallback = WHITE): string {
  const color = background.trim()
  if (!/^#[0-9a-f]{6}$/i.test(color)) return fallback
  return contrastRatio(color, WHITE) >= contrastRatio(color, INK) ? WHITE : INK
}

/** Which icons the phone's status bar needs on a background. */
export const statusBarIconStyle = (background: string) =>
  relativeLuminance(background) > 0.179 ? 'dark-icons' : 'light-icons'

const twoDigits = (channel: number) => Math.round(channel).toString(16).padStart(2, '0')

/** A colour as style sheets write it, as "#" and six digits; null for one in another notation. */
export function colorTextToHex(text: string): string | null {
  const color = text.trim().toLowerCase()
  const short = /^#([0-9a-f]{3})$/.exec(color)?.[1]
  if (short) return `#${short.replace(/./g, '$&$&')}`
  if (/^#([0-9a-f]{6}|[0-9a-f]{8})$/.test(color)) return color.slice(0, 7)
  const parts = /^rgba?\(\s*([\d.]+)[\s,]+([\d.]+)[\s,]+([\d.]+)/.exec(color)
  const channels = parts?.slice(1).map(Number)
  return channels?.every((channel) => channel <= 255) ? `#${channels.map(twoDigits).join('')}` : null
}
