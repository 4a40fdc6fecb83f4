import type { TEXTS as ENGLISH } from '../en/goal'

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'goal.goalReached': 'Objectif déjà atteint\u00a0!',
}
