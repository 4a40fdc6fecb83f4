import { MAX_PORTFOLIO_NAME_LENGTH } from '../../state/portfolio/portfolioName'

/** The name of a copy, cut so that it still says that it is one. */
export const copyName = (name: string, suffix: string) =>
  name.length + suffix.length <= MAX_PORTFOLIO_NAME_LENGTH
    ? name + suffix
    : name.slice(0, MAX_PORTFOLIO_NAME_LENGTH - suffix.length).trimEnd() + suffix
