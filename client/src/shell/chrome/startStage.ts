import { createStore, useStore } from '../../lib/store'

type StartStage = 'covered' | 'ready' | 'over'

/** `client/index.html` says whether this page begins with the application: it has painted the ground already. */
const startStage = createStore<StartStage>(
  document.documentElement.dataset.starting === undefined ? 'over' : 'covered',
)

export const useStartStage = () => useStore(startStage)

/** The first view is on the screen. */
export const markStartReady = () => startStage.set((stage) => (stage === 'covered' ? 'ready' : stage))

export function markStartOver() {
  // On a slow machine the start screen can end before it has begun to fade.
  delete document.documentElement.dataset.starting
  startStage.set('over')
}
