import { HeartPulse, type LucideIcon } from 'lucide-react'
import type { Bilingual } from '../../lib/bilingual'

interface NavRoute {
  id: string
  label: Bilingual
  route: string
  /** Highlights the link, with its calculator's icon and a short description. */
  featured?: { Icon: LucideIcon; description: Bilingual }
}

/** A section of the landing page. */
interface NavSection {
  id: string
  label: Bilingual
  sectionId: string
  /** The phone and desktop applications have no landing page. */
  routeInApps: string
}

export type PublicNavItem = NavRoute | NavSection

export interface PublicNavGroup {
  id: string
  label: Bilingual
  items: readonly PublicNavItem[]
}

export const PUBLIC_NAV: readonly PublicNavGroup[] = [
  {
    id: 'product',
    label: { en: 'Product', fr: 'Produit' },
    items: [
      {
        id: 'features',
        label: { en: 'Features', fr: 'Fonctionnalités' },
        sectionId: 'features',
        routeInApps: '/app',
      },
      {
        id: 'download',
        label: { en: 'Download', fr: 'Télécharger' },
        sectionId: 'download',
        routeInApps: '/app',
      },
    ],
  },
  {
    id: 'resources',
    label: { en: 'Resources', fr: 'Ressources' },
    items: [
      {
        id: 'score',
        label: { en: 'Health Check', fr: 'Bilan financier' },
        route: '/score',
        featured: {
          Icon: HeartPulse,
          description: {
            en: '90-second financial check, no signup required',
            fr: 'Bilan financier en 90 secondes, sans inscription',
          },
        },
      },
      { id: 'guides', label: { en: 'Guides', fr: 'Guides' }, route: '/guides' },
      { id: 'faq', label: { en: 'FAQ', fr: 'FAQ' }, sectionId: 'faq', routeInApps: '/faq' },
    ],
  },
  {
    id: 'company',
    label: { en: 'Company', fr: 'Entreprise' },
    items: [
      { id: 'about', label: { en: 'About', fr: 'À propos' }, route: '/about' },
      { id: 'privacy', label: { en: 'Privacy', fr: 'Confidentialité' }, route: '/privacy' },
      { id: 'terms', label: { en: 'Terms', fr: 'Conditions' }, route: '/terms' },
    ],
  },
]

/** True for the page itself and for every page below it. */
export const isRouteActive = (route: string, path: string) =>
  path === route || (route !== '/' && path.startsWith(`${route}/`))

export const isItemActive = (item: PublicNavItem, path: string) =>
  'route' in item && isRouteActive(item.route, path)

export const isGroupActive = ({ items }: PublicNavGroup, path: string) =>
  items.some((item) => isItemActive(item, path))

/** Marks a link to the current page. */
export const currentMark = (isActive: boolean) =>
  isActive ? ({ 'aria-current': 'page', 'data-active': true } as const) : {}
