import { RULE_FIGURES_EN as figures } from '../../../engines/ruleFigures'

export const TEXTS = {
  'rentbuy.landTransfer': 'Province (land transfer tax)',
  'rentbuy.tip.downPayment': `Minimum ${figures.minDownTier1} under ${figures.minDownThreshold}, ${figures.minDownTier2} from ${figures.minDownThreshold} to ${figures.cmhcMaxPrice}, then ${figures.cmhcMinDownPct} above that. ${figures.cmhcMinDownPct} or more avoids CMHC mortgage insurance.`,
}
