import { createStore, useStore } from '../../lib/store'

type StartStage = 'covered' | 'ready' | 'over'

/**
 * `client/index.html` sets this attribute on pages that begin with the application, and has already painted the
 * background.
 */
const startStage = createStore<StartStage>(
  document.documentElement.dataset.starting === undefined ? 'over' : 'covered',
)

export const useStartStage = () => useStore(startStage)

/** To be called when the first view is on the screen. */
export const markStartReady = () => startStage.set((stage) => (stage === 'covered' ? 'ready' : stage))

export function markStartOver() {
  // On a slow machine, the start screen can end before the fade has begun.
  delete document.documentElement.dataset.starting
  startStage.set('over')
}
