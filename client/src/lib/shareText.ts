import type { Language } from './language'

/** A part of a whole in whole percents. A part that isn't 0 but would round to it is "<1%". */
export function formatShareText(value: number, total: number, language: Language): string {
  const share = Number.isFinite(value) && Number.isFinite(total) && total > 0 ? (value / total) * 100 : 0
  const percent = Math.floor(share + 0.5)
  const isTrace = percent === 0 && share > 0
  if (language === 'fr') return isTrace ? '<\u00a01\u00a0%' : `${percent}\u00a0%`
  return isTrace ? '<1%' : `${percent}%`
}
