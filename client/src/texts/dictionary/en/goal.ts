export const TEXTS = {
  'goal.goalReached': 'Goal already reached!',
}
