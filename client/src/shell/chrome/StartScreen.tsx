import { useState } from 'react'
import { useLocation } from 'react-router'
import { SplashScreen } from './SplashScreen'
import { markStartOver, useStartStage } from './startStage'

/** The start screen of a page that begins with the application. */
export function StartScreen() {
  const stage = useStartStage()
  const { pathname } = useLocation()
  const [firstPath] = useState(pathname)
  if (stage === 'over') return null
  // A guest who first needs an account is sent to another page, which has no start screen.
  return <SplashScreen isReady={stage === 'ready' || pathname !== firstPath} onDone={markStartOver} />
}
