/** What the funds cost, and over a life. */
export const FeeAnalysisPanel = () => null
