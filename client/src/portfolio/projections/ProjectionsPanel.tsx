/** What the portfolio may become. */
export const ProjectionsPanel = () => null
