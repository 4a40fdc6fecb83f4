import { useEffect, useRef, useState } from 'react'
import { track } from '../../../services/analytics/track'
import type { QuizAnswers, QuizField } from '../quiz/answers'
import { whatIfDiffers } from './ranges'

/** A slider that hasn't moved for this long counts as released. */
const SETTLED_AFTER_MS = 140

export interface WhatIf {
  /** The values that are being tried; if none are, the submitted answers. */
  draft: QuizAnswers
  /** The typed amounts, for which the sliders' ranges are extended. */
  typed: QuizAnswers
  /** True if the draft differs from the submitted answers. */
  isActive: boolean
  isMoving: boolean
  slide: (field: QuizField, amount: number) => void
  type: (field: QuizField, text: string) => void
  reset: () => void
}

/** Lets other answers be tried while the results are shown. None of them are saved. */
export function useWhatIf(submitted: QuizAnswers): WhatIf {
  const [tried, setTried] = useState<Pick<WhatIf, 'draft' | 'typed'> | null>(null)
  const [isMoving, setIsMoving] = useState(false)
  const isTracked = useRef(false)
  const { draft, typed } = tried ?? { draft: submitted, typed: submitted }

  useEffect(() => {
    if (!isMoving) return
    // Each change restarts this timer.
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
    // Only typing extends a range: if it grew while the slider is moved, the slider would slip away under the finger.
    slide: (field, amount) => change({ draft: { ...draft, [field]: String(amount) }, typed }),
    type: (field, text) => change({ draft: { ...draft, [field]: text }, typed: { ...typed, [field]: text } }),
    reset() {
      setTried(null)
      setIsMoving(false)
    },
  }
}
