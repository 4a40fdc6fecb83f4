import { Check } from 'lucide-react'
import { type HealthScoreResult, meetsAllBenchmarks } from '../../engines/health/score'
import { bilingual } from '../../lib/bilingual'
import { useTexts } from '../../state/language/useTexts'
import './healthScore.css'

const TEXTS = bilingual({ allMet: { en: 'All benchmarks met', fr: 'Tous les repères atteints' } })

/** Shown for a score that can't get better. */
export function BenchmarksMet({ result }: { result: HealthScoreResult }) {
  const text = useTexts(TEXTS)
  if (!meetsAllBenchmarks(result)) return null
  return (
    <p className="benchmarks-met">
      <Check size={16} aria-hidden /> {text.allMet}
    </p>
  )
}
