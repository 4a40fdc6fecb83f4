import type { ComponentType } from 'react'
import { Route, Routes } from 'react-router'
import { RequireAppAccess } from '../blocks/routeGuard/RequireAppAccess'
import { APP_PATH, WEB_ROOT_PATH } from '../data/paths'
import { onDemand } from '../lib/onDemand'
import { isNativeRuntime } from '../services/hosts/platform'
import { usePageScroll } from './usePageScroll'
import { ToolsHub } from './views/loadViews'

/** Each page is a module of its own, fetched when it is first shown. */
const page = <Name extends string>(load: () => Promise<Record<Name, ComponentType>>, name: Name) =>
  onDemand(async () => (await load())[name])

const AppRoot = page(async () => {
  // Most people begin with the calculators: asked for now, they are drawn together with what surrounds them.
  const [root] = await Promise.all([import('./AppRoot'), ToolsHub.preload().catch(() => {})])
  return root
}, 'AppRoot')
const LandingPage = page(() => import('../pages/landing/LandingPage'), 'LandingPage')
const NotFoundPage = page(() => import('../pages/notFound/NotFoundPage'), 'NotFoundPage')

/** The same in every host. */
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

/** As when the page loaded: a shell that reports late must not swap the page under somebody's hands. */
const isNative = isNativeRuntime()

export function AppRoutes() {
  usePageScroll()
  return (
    <Routes>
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
