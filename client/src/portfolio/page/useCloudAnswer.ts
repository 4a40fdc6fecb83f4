import { usePortfolio } from '../../state/portfolio/portfolioContext'

/** What the account says of the person's holdings; null once this device has any. */
export function useCloudAnswer() {
  const { portfolios, cloudAnswer } = usePortfolio()
  return portfolios.every(({ holdingsCount }) => holdingsCount === 0) ? cloudAnswer : null
}
