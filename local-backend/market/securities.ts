// Securities that people in Canada hold. Names and facts are real; every price made from them is a sample.
import { ETF_MER_REFERENCE } from '../../client/src/data/reference/fundFees'

export interface Security {
  ticker: string
  name: string
  type: 'Common Stock' | 'ETF' | 'Mutual Fund' | 'REIT'
  currency: 'CAD' | 'USD'
  exchange: string
  country: string
  /** The name in the client's dictionary. */
  sector: string
  /** What the sample prices move around. */
  basePrice: number
  /** Percent a year. */
  dividendYield: number
  /** 0 means January. */
  dividendMonths: number[]
  /** In billions of dollars at the base price; 0 for a fund. */
  marketCapBillions: number
}

const MONTHLY = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]
const FROM_JANUARY = [0, 3, 6, 9]
const FROM_FEBRUARY = [1, 4, 7, 10]
const FROM_MARCH = [2, 5, 8, 11]
const FROM_APRIL = [3, 6, 9, 11]
const DECEMBER = [11]
const NEVER: number[] = []

type Row = [
  ticker: string,
  name: string,
  sector: string,
  basePrice: number,
  dividendYield: number,
  months: number[],
  marketCapBillions?: number,
]

const rows = (facts: Pick<Security, 'type' | 'currency' | 'exchange' | 'country'>, list: Row[]): Security[] =>
  list.map(([ticker, name, sector, basePrice, dividendYield, dividendMonths, marketCapBillions = 0]) => ({
    ticker,
    name,
    sector,
    basePrice,
    dividendYield,
    dividendMonths,
    marketCapBillions,
    ...facts,
  }))

export const SECURITIES: readonly Security[] = [
  ...rows({ type: 'ETF', currency: 'CAD', exchange: 'TSX', country: 'Canada' }, [
    ['XEQT.TO', 'iShares Core Equity ETF Portfolio', 'ETF/Other', 38, 1.7, FROM_MARCH],
    ['XGRO.TO', 'iShares Core Growth ETF Portfolio', 'ETF/Other', 34, 1.9, FROM_MARCH],
    ['XBAL.TO', 'iShares Core Balanced ETF Portfolio', 'ETF/Other', 33, 2.1, FROM_MARCH],
    ['VEQT.TO', 'Vanguard All-Equity ETF Portfolio', 'ETF/Other', 50, 1.6, DECEMBER],
    ['VGRO.TO', 'Vanguard Growth ETF Portfolio', 'ETF/Other', 41, 1.9, FROM_MARCH],
    ['VBAL.TO', 'Vanguard Balanced ETF Portfolio', 'ETF/Other', 36, 2.2, FROM_MARCH],
    ['VFV.TO', 'Vanguard S&P 500 Index ETF', 'ETF/Other', 160, 0.9, FROM_MARCH],
    ['VUN.TO', 'Vanguard U.S. Total Market Index ETF', 'ETF/Other', 121, 0.9, FROM_MARCH],
    ['VCN.TO', 'Vanguard FTSE Canada All Cap Index ETF', 'ETF/Other', 61, 2.5, FROM_MARCH],
    ['XIC.TO', 'iShares Core S&P/TSX Capped Composite Index ETF', 'ETF/Other', 47, 2.4, FROM_MARCH],
    ['XIU.TO', 'iShares S&P/TSX 60 Index ETF', 'ETF/Other', 44, 2.6, FROM_MARCH],
    ['XEF.TO', 'iShares Core MSCI EAFE IMI Index ETF', 'ETF/Other', 44, 2.5, [5, 11]],
    ['XEC.TO', 'iShares Core MSCI Emerging Markets IMI Index ETF', 'ETF/Other', 36, 2.2, [5, 11]],
    ['XAW.TO', 'iShares Core MSCI All Country World ex Canada Index ETF', 'ETF/Other', 51, 1.4, [5, 11]],
    ['XBB.TO', 'iShares Core Canadian Universe Bond Index ETF', 'ETF/Other', 28, 3.4, MONTHLY],
    ['ZAG.TO', 'BMO Aggregate Bond Index ETF', 'ETF/Other', 13.9, 3.5, MONTHLY],
    ['ZCN.TO', 'BMO S&P/TSX Capped Composite Index ETF', 'ETF/Other', 41, 2.5, FROM_MARCH],
    ['ZSP.TO', 'BMO S&P 500 Index ETF', 'ETF/Other', 100, 0.9, FROM_MARCH],
    ['CASH.TO', 'Global X High Interest Savings ETF', 'ETF/Other', 50, 2.3, MONTHLY],
    ['XEI.TO', 'iShares S&P/TSX Composite High Dividend Index ETF', 'ETF/Other', 33, 4.4, MONTHLY],
    ['VDY.TO', 'Vanguard FTSE Canadian High Dividend Yield Index ETF', 'ETF/Other', 60, 3.7, MONTHLY],
    ['VRE.TO', 'Vanguard FTSE Canadian Capped REIT Index ETF', 'ETF/Other', 31, 3, MONTHLY],
  ]),
  ...rows({ type: 'ETF', currency: 'USD', exchange: 'TSX', country: 'Canada' }, [
    [
      'HXDM.U.TO',
      'Global X Intl Developed Markets Equity Index Corporate Class ETF',
      'ETF/Other',
      38,
      0,
      NEVER,
    ],
  ]),
  ...rows({ type: 'Common Stock', currency: 'CAD', exchange: 'TSX', country: 'Canada' }, [
    ['RY.TO', 'Royal Bank of Canada', 'Financials', 210, 2.9, FROM_FEBRUARY, 295],
    ['TD.TO', 'Toronto-Dominion Bank', 'Financials', 118, 3.6, FROM_JANUARY, 200],
    ['BNS.TO', 'Bank of Nova Scotia', 'Financials', 92, 4.7, FROM_JANUARY, 114],
    ['BMO.TO', 'Bank of Montreal', 'Financials', 178, 3.6, FROM_FEBRUARY, 127],
    ['CM.TO', 'Canadian Imperial Bank of Commerce', 'Financials', 119, 3.4, FROM_JANUARY, 110],
    ['NA.TO', 'National Bank of Canada', 'Financials', 156, 3, FROM_FEBRUARY, 61],
    ['MFC.TO', 'Manulife Financial Corporation', 'Financials', 46, 3.8, FROM_MARCH, 79],
    ['SLF.TO', 'Sun Life Financial Inc.', 'Financials', 84, 4.1, FROM_MARCH, 47],
    ['ENB.TO', 'Enbridge Inc.', 'Energy', 67, 5.7, FROM_MARCH, 146],
    ['TRP.TO', 'TC Energy Corporation', 'Energy', 75, 4.5, FROM_JANUARY, 78],
    ['CNQ.TO', 'Canadian Natural Resources Limited', 'Energy', 46, 5, FROM_JANUARY, 96],
    ['SU.TO', 'Suncor Energy Inc.', 'Energy', 60, 3.9, FROM_MARCH, 72],
    ['CNR.TO', 'Canadian National Railway Company', 'Industrials', 137, 2.6, FROM_MARCH, 85],
    ['CP.TO', 'Canadian Pacific Kansas City Limited', 'Industrials', 103, 0.9, FROM_JANUARY, 93],
    ['WCN.TO', 'Waste Connections, Inc.', 'Industrials', 244, 0.7, FROM_FEBRUARY, 63],
    ['T.TO', 'TELUS Corporation', 'CommunicationServices', 19.5, 8.4, FROM_JANUARY, 30],
    ['BCE.TO', 'BCE Inc.', 'CommunicationServices', 33, 5.3, FROM_JANUARY, 31],
    ['RCI-B.TO', 'Rogers Communications Inc.', 'CommunicationServices', 53, 3.8, FROM_JANUARY, 29],
    ['FTS.TO', 'Fortis Inc.', 'Utilities', 71, 3.5, FROM_MARCH, 36],
    ['EMA.TO', 'Emera Incorporated', 'Utilities', 67, 4.4, FROM_FEBRUARY, 20],
    ['H.TO', 'Hydro One Limited', 'Utilities', 53, 2.5, FROM_MARCH, 32],
    ['SHOP.TO', 'Shopify Inc.', 'Technology', 215, 0, NEVER, 280],
    ['CSU.TO', 'Constellation Software Inc.', 'Technology', 3400, 0.2, FROM_JANUARY, 72],
    ['L.TO', 'Loblaw Companies Limited', 'ConsumerDefensive', 62, 0.9, FROM_APRIL, 74],
    ['MRU.TO', 'Metro Inc.', 'ConsumerDefensive', 98, 1.5, FROM_FEBRUARY, 21],
    ['ATD.TO', 'Alimentation Couche-Tard Inc.', 'ConsumerCyclical', 74, 1.1, FROM_MARCH, 69],
    ['DOL.TO', 'Dollarama Inc.', 'ConsumerDefensive', 196, 0.2, FROM_FEBRUARY, 54],
    ['CTC-A.TO', 'Canadian Tire Corporation, Limited', 'ConsumerCyclical', 170, 4.2, FROM_MARCH, 9.3],
    ['NTR.TO', 'Nutrien Ltd.', 'BasicMaterials', 82, 3.7, FROM_JANUARY, 40],
    ['ABX.TO', 'Barrick Mining Corporation', 'BasicMaterials', 52, 1.5, FROM_MARCH, 88],
    ['FNV.TO', 'Franco-Nevada Corporation', 'BasicMaterials', 280, 0.8, FROM_MARCH, 54],
  ]),
  ...rows({ type: 'REIT', currency: 'CAD', exchange: 'TSX', country: 'Canada' }, [
    ['REI-UN.TO', 'RioCan Real Estate Investment Trust', 'RealEstate', 19, 6.1, MONTHLY, 5.7],
    ['CAR-UN.TO', 'Canadian Apartment Properties REIT', 'RealEstate', 39, 4, MONTHLY, 6.2],
    ['GRT-UN.TO', 'Granite Real Estate Investment Trust', 'RealEstate', 78, 4.4, MONTHLY, 4.7],
  ]),
  ...rows({ type: 'Common Stock', currency: 'USD', exchange: 'NASDAQ', country: 'United States' }, [
    ['AAPL', 'Apple Inc.', 'Technology', 265, 0.4, FROM_FEBRUARY, 3900],
    ['MSFT', 'Microsoft Corporation', 'Technology', 500, 0.7, FROM_MARCH, 3720],
    ['GOOGL', 'Alphabet Inc.', 'CommunicationServices', 290, 0.3, FROM_MARCH, 3500],
    ['AMZN', 'Amazon.com, Inc.', 'ConsumerCyclical', 235, 0, NEVER, 2500],
    ['NVDA', 'NVIDIA Corporation', 'Technology', 185, 0.02, FROM_MARCH, 4500],
    ['META', 'Meta Platforms, Inc.', 'CommunicationServices', 640, 0.3, FROM_MARCH, 1610],
    ['TSLA', 'Tesla, Inc.', 'ConsumerCyclical', 430, 0, NEVER, 1430],
    ['COST', 'Costco Wholesale Corporation', 'ConsumerDefensive', 920, 0.6, FROM_FEBRUARY, 408],
  ]),
  ...rows({ type: 'Common Stock', currency: 'USD', exchange: 'NYSE', country: 'United States' }, [
    ['BRK.B', 'Berkshire Hathaway Inc.', 'Financials', 500, 0, NEVER, 1080],
    ['JPM', 'JPMorgan Chase & Co.', 'Financials', 305, 1.9, FROM_JANUARY, 830],
    ['V', 'Visa Inc.', 'Financials', 335, 0.8, FROM_MARCH, 645],
    ['JNJ', 'Johnson & Johnson', 'Healthcare', 200, 2.6, FROM_MARCH, 480],
    ['PG', 'The Procter & Gamble Company', 'ConsumerDefensive', 148, 2.8, FROM_FEBRUARY, 346],
    ['KO', 'The Coca-Cola Company', 'ConsumerDefensive', 71, 2.9, FROM_APRIL, 306],
    ['XOM', 'Exxon Mobil Corporation', 'Energy', 117, 3.5, FROM_MARCH, 495],
  ]),
  ...rows({ type: 'ETF', currency: 'USD', exchange: 'NYSE Arca', country: 'United States' }, [
    ['VOO', 'Vanguard S&P 500 ETF', 'ETF/Other', 620, 1.1, FROM_MARCH],
    ['VTI', 'Vanguard Total Stock Market ETF', 'ETF/Other', 330, 1.1, FROM_MARCH],
    ['VT', 'Vanguard Total World Stock ETF', 'ETF/Other', 138, 1.7, FROM_MARCH],
    ['SPY', 'SPDR S&P 500 ETF Trust', 'ETF/Other', 675, 1.1, FROM_JANUARY],
    ['QQQ', 'Invesco QQQ Trust', 'ETF/Other', 610, 0.5, FROM_MARCH],
    ['SCHD', 'Schwab U.S. Dividend Equity ETF', 'ETF/Other', 27, 3.8, FROM_MARCH],
  ]),
  ...rows({ type: 'Mutual Fund', currency: 'CAD', exchange: 'Fund', country: 'Canada' }, [
    ['TDB900.TO', 'TD Canadian Index Fund - e', 'ETF/Other', 48, 2.2, DECEMBER],
    ['TDB902.TO', 'TD U.S. Index Fund - e', 'ETF/Other', 160, 0.8, DECEMBER],
    ['TDB909.TO', 'TD Canadian Bond Index Fund - e', 'ETF/Other', 12, 2.9, MONTHLY],
  ]),
]

const byTicker = new Map(SECURITIES.map((security) => [security.ticker, security]))

export function findSecurity(ticker: string) {
  const name = ticker.trim().toUpperCase()
  // From a list of Wealthsimple or Questrade, the client takes a class share of the US market over as "BRK-B".
  return byTicker.get(name) ?? byTicker.get(name.replace('-', '.'))
}

/** Funds that the client's own table of fees lacks, in percent a year. */
const FURTHER_FEES: ReadonlyMap<string, number> = new Map([
  ['VRE', 0.39],
  ['TDB900', 0.28],
  ['TDB902', 0.29],
])

export function fundFee(ticker: string): number | undefined {
  const [symbol = ''] = ticker.trim().toUpperCase().split('.')
  return ETF_MER_REFERENCE.get(symbol) ?? FURTHER_FEES.get(symbol)
}

/** A request for this fund's fee is always refused as too frequent, so that the wait can be seen. */
export const BUSY_FEE_TICKER = 'TDB909.TO'
