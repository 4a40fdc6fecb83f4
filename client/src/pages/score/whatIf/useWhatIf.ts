import { useEffect, useRef, useState } from 'react'
import { track } from '../../../services/analytics/track'
import type { QuizAnswers, QuizField } from '../quiz/answers'
import { whatIfDiffers } from './ranges'

/** After this, a slider counts as let go. */
const SETTLED_AFTER_MS = 140

export interface WhatIf {
  /** What is being tried; the submitted answers while nothing is. */
  draft: QuizAnswers
  /** The amounts that the sliders make room for. */
  typed: QuizAnswers
  /** The draft differs from what was submitted. */
  isActive: boolean
  isMoving: boolean
  slide: (field: QuizField, amount: number) => void
  type: (field: QuizField, text: string) => void
  reset: () => void
}

/** Other answers, tried for as long as the results show. Nothing of them is kept. */
export function useWhatIf(submitted: QuizAnswers): WhatIf {
  const [tried, setTried] = useState<Pick<WhatIf, 'draft' | 'typed'> | null>(null)
  const [isMoving, setIsMoving] = useState(false)
  const isTracked = useRef(false)
  const { draft, typed } = tried ?? { draft: submitted, typed: submitted }

  useEffect(() => {
    if (!isMoving) return
    // Each change begins anew.
    const timer = setTimeout(() => setIsMoving(false), SETTLED_AFTER_MS)
    return () => clearTimeout(timer)
  }, [isMoving, tried])

  const change = (next: Pick<WhatIf, 'draft' | 'typed'>) => {
    if (!isTracked.current) track('score_whatif_used')
    isTracked.current = true
    setTried(next)
    setIsMoving(true)
  }
  return {
    draft,
    typed,
    isActive: whatIfDiffers(submitted, draft),
    isMoving,
    // Only typing widens a scale: under a finger that moves along, it would run away.
    slide: (field, amount) => change({ draft: { ...draft, [field]: String(amount) }, typed }),
    type: (field, text) => change({ draft: { ...draft, [field]: text }, typed: { ...typed, [field]: text } }),
    reset() {
      setTried(null)
      setIsMoving(false)
    },
  }
}
