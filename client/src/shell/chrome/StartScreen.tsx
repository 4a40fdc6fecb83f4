import { useState } from 'react'
import { useLocation } from 'react-router'
import { SplashScreen } from './SplashScreen'
import { markStartOver, useStartStage } from './startStage'

/** The start screen, from the first paint of a page that begins with the application. */
export function StartScreen() {
  const stage = useStartStage()
  const { pathname } = useLocation()
  const [firstPath] = useState(pathname)
  if (stage === 'over') return null
  // Who needs an account first is sent to a page without a start screen.
  return <SplashScreen isReady={stage === 'ready' || pathname !== firstPath} onDone={markStartOver} />
}
