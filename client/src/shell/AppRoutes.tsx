import type { ComponentType } from 'react'
import { Route, Routes } from 'react-router'
import { RequireAppAccess } from '../blocks/routeGuard/RequireAppAccess'
import { APP_PATH, WEB_ROOT_PATH } from '../data/paths'
import { onDemand } from '../lib/onDemand'
import { isNativeRuntime } from '../services/hosts/platform'
import { useDepartures } from '../state/session/session'
import { usePageScroll } from './usePageScroll'
import { ToolsHub } from './views/loadViews'

/** The code of each page is loaded when the page is first shown. */
const page = <Name extends string>(load: () => Promise<Record<Name, ComponentType>>, name: Name) =>
  onDemand(async () => (await load())[name])

const AppRoot = page(async () => {
  // Most people begin with the calculators. They are loaded now, so that they appear together with the navigation.
  const [root] = await Promise.all([import('./AppRoot'), ToolsHub.preload().catch(() => {})])
  return root
}, 'AppRoot')
const LandingPage = page(() => import('../pages/landing/LandingPage'), 'LandingPage')
const NotFoundPage = page(() => import('../pages/notFound/NotFoundPage'), 'NotFoundPage')

/** Pages that are the same in a browser, in the phone app and in the desktop shell. */
const PAGES = {
  '/reset-password': page(() => import('../account/links/ResetPasswordPage'), 'ResetPasswordPage'),
  '/verify-email': page(() => import('../account/links/VerifyEmailPage'), 'VerifyEmailPage'),
  '/auth/confirm': page(() => import('../account/links/AuthConfirmPage'), 'AuthConfirmPage'),
  '/newsletter/confirm': page(
    () => import('../account/links/NewsletterConfirmPage'),
    'NewsletterConfirmPage',
  ),
  '/newsletter/unsubscribe': page(
    () => import('../account/links/NewsletterUnsubscribePage'),
    'NewsletterUnsubscribePage',
  ),
  '/privacy': page(() => import('../pages/legal/PrivacyPolicyPage'), 'PrivacyPolicyPage'),
  '/terms': page(() => import('../pages/legal/TermsOfUsePage'), 'TermsOfUsePage'),
  '/cookies': page(() => import('../pages/legal/cookies/CookiesPage'), 'CookiesPage'),
  '/about/automated-decisions': page(
    () => import('../pages/legal/automated/AutomatedDecisionsPage'),
    'AutomatedDecisionsPage',
  ),
  '/faq': page(() => import('../pages/faq/FaqPage'), 'FaqPage'),
  '/about': page(() => import('../pages/about/AboutPage'), 'AboutPage'),
  '/score': page(() => import('../pages/score/ScorecardPage'), 'ScorecardPage'),
  '/guides': page(() => import('../pages/guides/GuidesIndexPage'), 'GuidesIndexPage'),
  '/guides/:slug': page(() => import('../pages/guides/GuidePage'), 'GuidePage'),
}

/**
 * Decided when the page loads: if the desktop shell is recognized late, the page must not change while it is being
 * used.
 */
const isNative = isNativeRuntime()

export function AppRoutes() {
  // Outside the key: the next person must not begin where the last one had scrolled to.
  usePageScroll()
  return (
    // A new key at each sign-out, so that everything that the person had open disappears.
    <Routes key={useDepartures()}>
      <Route path={WEB_ROOT_PATH} element={isNative ? <AppRoot /> : <LandingPage />} />
      <Route
        path={APP_PATH}
        element={
          isNative ? (
            <AppRoot />
          ) : (
            <RequireAppAccess>
              <AppRoot />
            </RequireAppAccess>
          )
        }
      />
      {Object.entries(PAGES).map(([path, Page]) => (
        <Route key={path} path={path} element={<Page />} />
      ))}
      <Route path="*" element={isNative ? <AppRoot /> : <NotFoundPage />} />
    </Routes>
  )
}
