import { PUBLIC_SITE_ORIGIN } from '../../data/buildSettings'
import { isDesktopShell } from './platform'

/**
 * For a link from the application to a public page. The desktop shell loads the application from files, where such a
 * path leads nowhere, so the link opens the website in the person's browser.
 */
export const publicPageLink = (path: string) =>
  isDesktopShell()
    ? { href: PUBLIC_SITE_ORIGIN + path, target: '_blank', rel: 'noopener noreferrer' }
    : { href: path }
