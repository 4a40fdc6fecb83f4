import { Component, type ErrorInfo, type ReactNode, useEffect } from 'react'
import { forgetFailedLoads } from '../../lib/onDemand'
import { reportableMessage, reportError } from '../../services/analytics/reportError'
import { track } from '../../services/analytics/track'
import { storedLanguage } from '../../services/storage/storedLanguage'
import { forgetFailedTexts } from '../../state/language/loadedTexts'
import { Button } from '../../ui/button/Button'
import './errorBoundary.css'
import { TEXTS } from './texts'

interface ErrorBoundaryProps {
  /** With "section", the rest of the screen can still be used. */
  variant?: 'app' | 'section'
  children: ReactNode
}

const reload = () => window.location.reload()

/** Tells when the person has gone to another page, which may work. */
function PageLeft({ onLeave }: { onLeave: () => void }) {
  useEffect(() => {
    window.addEventListener('popstate', onLeave)
    return () => window.removeEventListener('popstate', onLeave)
  }, [onLeave])
  return null
}

/**
 * Shows a message with buttons when its children could not be drawn. It uses no provider, since any of them may have
 * caused the error.
 */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasError: boolean }> {
  override state = { hasError: false }

  static getDerivedStateFromError() {
    return { hasError: true }
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    const component = componentStack?.split('\n')[1]?.trim()
    reportError(error, component === undefined ? undefined : `Component: ${component}`)
    try {
      track('error_boundary', {
        error_message: reportableMessage(error instanceof Error ? error.message : String(error)),
        component: component ?? 'unknown',
        variant: this.props.variant ?? 'app',
      })
    } catch {
      // The thrown value can't be turned into text. That must not keep the message from being shown.
    }
  }

  tryAgain = () => {
    // The cause may only have been a lost connection.
    forgetFailedTexts()
    forgetFailedLoads()
    this.setState({ hasError: false })
  }

  override render() {
    if (!this.state.hasError) return this.props.children
    const text = TEXTS[storedLanguage()]
    if (this.props.variant === 'section') {
      return (
        <div className="crash" role="alert">
          <span className="crash__sign" aria-hidden>
            ⚠
          </span>
          <h2>{text.sectionTitle}</h2>
          <p>{text.sectionText}</p>
          <div className="crash__buttons">
            <Button variant="primary" onClick={this.tryAgain}>
              {text.tryAgain}
            </Button>
            <Button variant="secondary" onClick={reload}>
              {text.sectionReload}
            </Button>
          </div>
        </div>
      )
    }
    return (
      <div className="crash crash--app" role="alert">
        <PageLeft onLeave={this.tryAgain} />
        <h1>{text.appTitle}</h1>
        <p>{text.appText}</p>
        <Button variant="primary" onClick={reload}>
          {text.appReload}
        </Button>
        <p className="crash__hint">{text.hint}</p>
      </div>
    )
  }
}
