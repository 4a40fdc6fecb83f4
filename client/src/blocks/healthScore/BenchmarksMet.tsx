import { Check } from 'lucide-react'
import { type HealthScoreResult, meetsAllBenchmarks } from '../../engines/health/score'
import { bilingual } from '../../lib/bilingual'
import { useTexts } from '../../state/language/useTexts'
import './healthScore.css'

const TEXTS = bilingual({ allMet: { en: 'All benchmarks met', fr: 'Tous les repères atteints' } })

/** Praise for a score that can't be better. */
export function BenchmarksMet({ result }: { result: HealthScoreResult }) {
  const text = useTexts(TEXTS)
  if (!meetsAllBenchmarks(result)) return null
  return (
    <p className="benchmarks-met">
      <Check size={16} aria-hidden /> {text.allMet}
    </p>
  )
}
