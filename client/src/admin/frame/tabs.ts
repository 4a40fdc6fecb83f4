import {
  ChartColumn,
  Flag,
  Gauge,
  HeartPulse,
  LayoutDashboard,
  type LucideIcon,
  Mail,
  Megaphone,
  MessageSquare,
  Power,
  ScrollText,
  Server,
  Target,
  FileText,
  Users,
} from 'lucide-react'
import type { Bilingual } from '../../lib/bilingual'

export type AdminTabKey =
  | 'control'
  | 'mission-control'
  | 'users'
  | 'notifications'
  | 'csv-waitlist'
  | 'emails'
  | 'email-templates'
  | 'feedback'
  | 'dashboard'
  | 'infrastructure'
  | 'performance'
  | 'usage'
  | 'features'
  | 'data-health'
  | 'audit'

export type AdminNavGroupKey = 'control' | 'operations' | 'system' | 'data'

interface AdminTab {
  key: AdminTabKey
  icon: LucideIcon
  label: Bilingual
}

interface AdminNavGroup {
  key: AdminNavGroupKey
  icon: LucideIcon
  label: Bilingual
  tabs: readonly AdminTab[]
}

/** The panel's tabs, as its menu shows them. */
export const ADMIN_NAV_GROUPS: readonly AdminNavGroup[] = [
  {
    key: 'control',
    icon: Power,
    label: { en: 'Control', fr: 'Contrôle' },
    tabs: [
      { key: 'control', icon: Power, label: { en: 'Control Center', fr: 'Centre de contrôle' } },
      { key: 'mission-control', icon: Target, label: { en: 'Mission Control', fr: 'Centre de commande' } },
    ],
  },
  {
    key: 'operations',
    icon: Users,
    label: { en: 'Operations', fr: 'Opérations' },
    tabs: [
      { key: 'users', icon: Users, label: { en: 'Users', fr: 'Utilisateurs' } },
      { key: 'notifications', icon: Megaphone, label: { en: 'Notifications', fr: 'Notifications' } },
      { key: 'csv-waitlist', icon: Mail, label: { en: 'CSV Waitlist', fr: 'Liste d’attente CSV' } },
      { key: 'emails', icon: Mail, label: { en: 'Emails', fr: 'Courriels' } },
      { key: 'email-templates', icon: FileText, label: { en: 'Email Templates', fr: 'Modèles de courriel' } },
      { key: 'feedback', icon: MessageSquare, label: { en: 'Feedback', fr: 'Commentaires' } },
    ],
  },
  {
    key: 'system',
    icon: Server,
    label: { en: 'System', fr: 'Système' },
    tabs: [
      { key: 'dashboard', icon: LayoutDashboard, label: { en: 'Dashboard', fr: 'Tableau de bord' } },
      { key: 'infrastructure', icon: Server, label: { en: 'Infrastructure', fr: 'Infrastructure' } },
      { key: 'performance', icon: Gauge, label: { en: 'Performance', fr: 'Performance' } },
      { key: 'usage', icon: ChartColumn, label: { en: 'Usage', fr: 'Utilisation' } },
    ],
  },
  {
    key: 'data',
    icon: Flag,
    label: { en: 'Data', fr: 'Données' },
    tabs: [
      { key: 'features', icon: Flag, label: { en: 'Feature Flags', fr: 'Drapeaux de fonctionnalités' } },
      { key: 'data-health', icon: HeartPulse, label: { en: 'Data Health', fr: 'Santé des données' } },
      { key: 'audit', icon: ScrollText, label: { en: 'Audit Log', fr: 'Journal d’audit' } },
    ],
  },
]
