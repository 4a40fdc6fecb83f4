import { plotOnDemand } from './plotOnDemand'

/** Amounts over years, months or ages. */
export const SeriesChart = plotOnDemand(async () => (await import('./SeriesPlot')).SeriesPlot)
