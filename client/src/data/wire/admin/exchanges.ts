import type { AlertMailExchanges } from './alertMails'
import type { AnalyticsExchanges } from './analytics'
import type { AuditExchanges } from './audit'
import type { BadgeExchanges } from './badges'
import type { BroadcastExchanges } from './broadcasts'
import type { ControlExchanges } from './controls'
import type { DataSourceExchanges } from './dataSources'
import type { EmailExchanges } from './emails'
import type { EmailTemplateExchanges } from './emailTemplates'
import type { Exchanges, PathNames } from './exchange'
import type { FeatureExchanges } from './features'
import type { FeedbackExchanges } from './feedback'
import type { InfrastructureExchanges } from './infrastructure'
import type { MissionExchanges } from './mission'
import type { PerformanceExchanges } from './performance'
import type { ThresholdExchanges } from './thresholds'
import type { UsageExchanges } from './usage'
import type { UserExchanges } from './users'
import type { WaitlistExchanges } from './waitlist'

/** Everything that the panel asks of the backend. Both sides are checked against it. */
export interface AdminExchanges
  extends AlertMailExchanges,
    AnalyticsExchanges,
    AuditExchanges,
    BadgeExchanges,
    BroadcastExchanges,
    ControlExchanges,
    DataSourceExchanges,
    EmailExchanges,
    EmailTemplateExchanges,
    FeatureExchanges,
    FeedbackExchanges,
    InfrastructureExchanges,
    MissionExchanges,
    PerformanceExchanges,
    ThresholdExchanges,
    UsageExchanges,
    UserExchanges,
    WaitlistExchanges {}

export type AdminRoute = keyof AdminExchanges

export type AdminAnswer<R extends AdminRoute> = AdminExchanges[R]['answer']

/** The variable parts of the path, and the query or body if there is one. */
export type AdminRequest<R extends AdminRoute> = Record<PathNames<R>, string> &
  Omit<AdminExchanges[R], 'answer'>

// Makes a line without an answer fail to compile.
type Check<T extends Exchanges> = T
export type CheckedExchanges = Check<{ [R in AdminRoute]: AdminExchanges[R] }>
