import type { AnalyticsWire } from '../../client/src/data/wire/admin/analytics'
import type { Backend } from '../app'
import type { Answer } from './adminRoutes'
import { sampleDashboards } from './analyticsSamples'
import { SAMPLES } from './infrastructureSamples'

/** How the product is used. A real backend asks the analytics service; there is none here. */
export function analyticsAnswers(answer: Answer, { now }: Backend) {
  answer('GET /admin/analytics', (): AnalyticsWire => {
    const { events30d, persons } = SAMPLES.posthog
    return { summary: { events30d, persons }, dashboards: sampleDashboards(now()) }
  })
}
