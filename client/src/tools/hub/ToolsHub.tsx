import { useEffect } from 'react'
import type { AnyToolKey } from '../../data/toolKeys'
import { bilingual } from '../../lib/bilingual'
import { useTexts } from '../../state/language/useTexts'

const TEXTS = bilingual({ title: { en: 'Calculators', fr: 'Calculateurs' } })

interface ToolsHubProps {
  /** A calculator that somebody asked for from elsewhere. */
  requestedTool: AnyToolKey | null
  onRequestTaken: () => void
  onOpenToolChange: (isOpen: boolean) => void
}

export function ToolsHub({ requestedTool, onRequestTaken }: ToolsHubProps) {
  const text = useTexts(TEXTS)
  useEffect(() => {
    if (requestedTool) onRequestTaken()
  }, [requestedTool, onRequestTaken])
  return <h1 style={{ padding: 'var(--space-5)' }}>{text.title}</h1>
}
