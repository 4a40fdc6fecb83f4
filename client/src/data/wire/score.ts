/** POST /score/log: how somebody's quiz ended, without saying whose it was. */
export interface ScoreLogWire {
  weakest_vital: string | null
  /** From 0 to 100. */
  composite_score: number
  /** The guides that they were shown, at most three. */
  suggested_slugs: string[]
}
