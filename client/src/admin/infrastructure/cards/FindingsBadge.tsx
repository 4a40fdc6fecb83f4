import type { VendorFindings } from '../../../data/wire/admin/infrastructure'
import { bilingual } from '../../../lib/bilingual'
import { useTexts } from '../../../state/language/useTexts'
import './serviceCard.css'

const s = (count: number) => (count > 1 ? 's' : '')

interface Counts {
  total: number
  blocker: number
  major: number
}

const TEXTS = bilingual({
  open: {
    en: ({ total, blocker, major }: Counts) => {
      const worst = blocker > 0 ? ` (${blocker} blocker)` : major > 0 ? ` (${major} major)` : ''
      return `${total} open Mission Control issue${s(total)}${worst}`
    },
    fr: ({ total, blocker, major }: Counts) => {
      const worst =
        blocker > 0 ? ` (${blocker} bloquant${s(blocker)})` : major > 0 ? ` (${major} majeur${s(major)})` : ''
      return `${total} problème${s(total)} ouvert${s(total)} dans le Centre de commande${worst}`
    },
  },
})

/** How many findings about a vendor are open in Mission Control; nothing if there are none. */
export function FindingsBadge({ findings }: { findings: VendorFindings | undefined }) {
  const text = useTexts(TEXTS)
  const { total = 0, blocker = 0, major = 0 } = findings ?? {}
  if (total <= 0) return null
  const label = text.open({ total, blocker, major })
  return (
    <span
      className="service-findings"
      data-worst={blocker > 0 ? 'blocker' : major > 0 ? 'major' : undefined}
      role="img"
      aria-label={label}
      title={label}
    >
      ⚠ {total}
    </span>
  )
}
