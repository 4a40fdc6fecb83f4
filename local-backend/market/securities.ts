// Securities that people in Canada hold. Names and facts are real; every price made from them is a sample.

export interface Security {
  ticker: string
  name: string
  type: 'Stock' | 'ETF' | 'Mutual Fund' | 'REIT'
  currency: 'CAD' | 'USD'
  exchange: string
  country: string
  sector: string
  /** What the sample prices move around. */
  basePrice: number
  /** Percent a year. */
  dividendYield: number
  /** 0 is January. */
  dividendMonths: number[]
}

const MONTHLY = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]
const FROM_JANUARY = [0, 3, 6, 9]
const FROM_FEBRUARY = [1, 4, 7, 10]
const FROM_MARCH = [2, 5, 8, 11]
const DECEMBER = [11]
const NEVER: number[] = []

type Row = [
  ticker: string,
  name: string,
  sector: string,
  basePrice: number,
  dividendYield: number,
  months: number[],
]

const rows = (facts: Pick<Security, 'type' | 'currency' | 'exchange' | 'country'>, list: Row[]): Security[] =>
  list.map(([ticker, name, sector, basePrice, dividendYield, dividendMonths]) => ({
    ticker,
    name,
    sector,
    basePrice,
    dividendYield,
    dividendMonths,
    ...facts,
  }))

export const SECURITIES: readonly Security[] = [
  ...rows({ type: 'ETF', currency: 'CAD', exchange: 'TSX', country: 'Canada' }, [
    ['XEQT.TO', 'iShares Core Equity ETF Portfolio', 'ETF', 38, 1.7, FROM_MARCH],
    ['XGRO.TO', 'iShares Core Growth ETF Portfolio', 'ETF', 34, 1.9, FROM_MARCH],
    ['XBAL.TO', 'iShares Core Balanced ETF Portfolio', 'ETF', 33, 2.1, FROM_MARCH],
    ['VEQT.TO', 'Vanguard All-Equity ETF Portfolio', 'ETF', 50, 1.6, DECEMBER],
    ['VGRO.TO', 'Vanguard Growth ETF Portfolio', 'ETF', 41, 1.9, FROM_MARCH],
    ['VBAL.TO', 'Vanguard Balanced ETF Portfolio', 'ETF', 36, 2.2, FROM_MARCH],
    ['VFV.TO', 'Vanguard S&P 500 Index ETF', 'ETF', 160, 0.9, FROM_MARCH],
    ['VUN.TO', 'Vanguard U.S. Total Market Index ETF', 'ETF', 121, 0.9, FROM_MARCH],
    ['VCN.TO', 'Vanguard FTSE Canada All Cap Index ETF', 'ETF', 61, 2.5, FROM_MARCH],
    ['XIC.TO', 'iShares Core S&P/TSX Capped Composite Index ETF', 'ETF', 47, 2.4, FROM_MARCH],
    ['XIU.TO', 'iShares S&P/TSX 60 Index ETF', 'ETF', 44, 2.6, FROM_MARCH],
    ['XEF.TO', 'iShares Core MSCI EAFE IMI Index ETF', 'ETF', 44, 2.5, [5, 11]],
    ['XEC.TO', 'iShares Core MSCI Emerging Markets IMI Index ETF', 'ETF', 36, 2.2, [5, 11]],
    ['XAW.TO', 'iShares Core MSCI All Country World ex Canada Index ETF', 'ETF', 51, 1.4, [5, 11]],
    ['XAB.TO', 'iShares Core Canadian Universe Bond Index ETF', 'ETF', 28, 3.4, MONTHLY],
    ['ZAG.TO', 'BMO Aggregate Bond Index ETF', 'ETF', 13.9, 3.5, MONTHLY],
    ['ZCN.TO', 'BMO S&P/TSX Capped Composite Index ETF', 'ETF', 41, 2.5, FROM_MARCH],
    ['ZSP.TO', 'BMO S&P 500 Index ETF', 'ETF', 100, 0.9, FROM_MARCH],
    ['CASH.TO', 'Global X High Interest Savings ETF', 'ETF', 50, 2.3, MONTHLY],
    ['HXDM.U.TO', 'Global X Intl Developed Markets Equity Index Corporate Class ETF', 'ETF', 52, 0, NEVER],
    ['VRE.TO', 'Vanguard FTSE Canadian Capped REIT Index ETF', 'ETF', 31, 3, MONTHLY],
  ]),
  ...rows({ type: 'Stock', currency: 'CAD', exchange: 'TSX', country: 'Canada' }, [
    ['RY.TO', 'Royal Bank of Canada', 'Financial Services', 210, 2.9, FROM_FEBRUARY],
    ['TD.TO', 'Toronto-Dominion Bank', 'Financial Services', 118, 3.6, FROM_JANUARY],
    ['BNS.TO', 'Bank of Nova Scotia', 'Financial Services', 92, 4.7, FROM_JANUARY],
    ['BMO.TO', 'Bank of Montreal', 'Financial Services', 178, 3.6, FROM_FEBRUARY],
    ['CM.TO', 'Canadian Imperial Bank of Commerce', 'Financial Services', 119, 3.4, FROM_JANUARY],
    ['NA.TO', 'National Bank of Canada', 'Financial Services', 156, 3, FROM_FEBRUARY],
    ['MFC.TO', 'Manulife Financial Corporation', 'Financial Services', 46, 3.8, FROM_MARCH],
    ['SLF.TO', 'Sun Life Financial Inc.', 'Financial Services', 84, 4.1, FROM_MARCH],
    ['ENB.TO', 'Enbridge Inc.', 'Energy', 67, 5.7, FROM_MARCH],
    ['TRP.TO', 'TC Energy Corporation', 'Energy', 75, 4.5, FROM_JANUARY],
    ['CNQ.TO', 'Canadian Natural Resources Limited', 'Energy', 46, 5, FROM_JANUARY],
    ['SU.TO', 'Suncor Energy Inc.', 'Energy', 60, 3.9, FROM_MARCH],
    ['CNR.TO', 'Canadian National Railway Company', 'Industrials', 137, 2.6, FROM_MARCH],
    ['CP.TO', 'Canadian Pacific Kansas City Limited', 'Industrials', 103, 0.9, FROM_JANUARY],
    ['WCN.TO', 'Waste Connections, Inc.', 'Industrials', 244, 0.7, FROM_FEBRUARY],
    ['T.TO', 'TELUS Corporation', 'Communication Services', 19.5, 8.4, FROM_JANUARY],
    ['BCE.TO', 'BCE Inc.', 'Communication Services', 33, 5.3, FROM_JANUARY],
    ['RCI-B.TO', 'Rogers Communications Inc.', 'Communication Services', 53, 3.8, FROM_JANUARY],
    ['FTS.TO', 'Fortis Inc.', 'Utilities', 71, 3.5, FROM_MARCH],
    ['EMA.TO', 'Emera Incorporated', 'Utilities', 67, 4.4, FROM_FEBRUARY],
    ['H.TO', 'Hydro One Limited', 'Utilities', 53, 2.5, FROM_MARCH],
    ['SHOP.TO', 'Shopify Inc.', 'Technology', 215, 0, NEVER],
    ['CSU.TO', 'Constellation Software Inc.', 'Technology', 3400, 0.2, FROM_JANUARY],
    ['L.TO', 'Loblaw Companies Limited', 'Consumer Defensive', 62, 0.9, FROM_MARCH],
    ['MRU.TO', 'Metro Inc.', 'Consumer Defensive', 98, 1.5, FROM_FEBRUARY],
    ['ATD.TO', 'Alimentation Couche-Tard Inc.', 'Consumer Cyclical', 74, 1.1, FROM_MARCH],
    ['DOL.TO', 'Dollarama Inc.', 'Consumer Defensive', 196, 0.2, FROM_FEBRUARY],
    ['CTC-A.TO', 'Canadian Tire Corporation, Limited', 'Consumer Cyclical', 170, 4.2, FROM_FEBRUARY],
    ['NTR.TO', 'Nutrien Ltd.', 'Basic Materials', 82, 3.7, FROM_JANUARY],
    ['ABX.TO', 'Barrick Mining Corporation', 'Basic Materials', 52, 1.5, FROM_MARCH],
    ['FNV.TO', 'Franco-Nevada Corporation', 'Basic Materials', 280, 0.8, FROM_MARCH],
  ]),
  ...rows({ type: 'REIT', currency: 'CAD', exchange: 'TSX', country: 'Canada' }, [
    ['REI-UN.TO', 'RioCan Real Estate Investment Trust', 'Real Estate', 19, 6.1, MONTHLY],
    ['CAR-UN.TO', 'Canadian Apartment Properties REIT', 'Real Estate', 39, 4, MONTHLY],
    ['GRT-UN.TO', 'Granite Real Estate Investment Trust', 'Real Estate', 78, 4.4, MONTHLY],
  ]),
  ...rows({ type: 'Stock', currency: 'USD', exchange: 'NASDAQ', country: 'United States' }, [
    ['AAPL', 'Apple Inc.', 'Technology', 265, 0.4, FROM_FEBRUARY],
    ['MSFT', 'Microsoft Corporation', 'Technology', 500, 0.7, FROM_MARCH],
    ['GOOGL', 'Alphabet Inc.', 'Communication Services', 290, 0.3, FROM_MARCH],
    ['AMZN', 'Amazon.com, Inc.', 'Consumer Cyclical', 235, 0, NEVER],
    ['NVDA', 'NVIDIA Corporation', 'Technology', 185, 0.02, FROM_MARCH],
    ['META', 'Meta Platforms, Inc.', 'Communication Services', 640, 0.3, FROM_MARCH],
    ['TSLA', 'Tesla, Inc.', 'Consumer Cyclical', 430, 0, NEVER],
    ['COST', 'Costco Wholesale Corporation', 'Consumer Defensive', 920, 0.6, FROM_FEBRUARY],
  ]),
  ...rows({ type: 'Stock', currency: 'USD', exchange: 'NYSE', country: 'United States' }, [
    ['BRK.B', 'Berkshire Hathaway Inc.', 'Financial Services', 500, 0, NEVER],
    ['JPM', 'JPMorgan Chase & Co.', 'Financial Services', 305, 1.9, FROM_JANUARY],
    ['V', 'Visa Inc.', 'Financial Services', 335, 0.8, FROM_MARCH],
    ['JNJ', 'Johnson & Johnson', 'Healthcare', 200, 2.6, FROM_MARCH],
    ['PG', 'The Procter & Gamble Company', 'Consumer Defensive', 148, 2.8, FROM_FEBRUARY],
    ['KO', 'The Coca-Cola Company', 'Consumer Defensive', 71, 2.9, FROM_MARCH],
    ['XOM', 'Exxon Mobil Corporation', 'Energy', 117, 3.5, FROM_MARCH],
  ]),
  ...rows({ type: 'ETF', currency: 'USD', exchange: 'NYSE Arca', country: 'United States' }, [
    ['VOO', 'Vanguard S&P 500 ETF', 'ETF', 620, 1.1, FROM_MARCH],
    ['VTI', 'Vanguard Total Stock Market ETF', 'ETF', 330, 1.1, FROM_MARCH],
    ['VT', 'Vanguard Total World Stock ETF', 'ETF', 138, 1.7, FROM_MARCH],
    ['SPY', 'SPDR S&P 500 ETF Trust', 'ETF', 675, 1.1, FROM_MARCH],
    ['QQQ', 'Invesco QQQ Trust', 'ETF', 610, 0.5, FROM_MARCH],
    ['SCHD', 'Schwab U.S. Dividend Equity ETF', 'ETF', 27, 3.8, FROM_MARCH],
  ]),
  ...rows({ type: 'Mutual Fund', currency: 'CAD', exchange: 'Fund', country: 'Canada' }, [
    ['TDB900.TO', 'TD Canadian Index Fund - e', 'ETF', 48, 2.2, DECEMBER],
    ['TDB902.TO', 'TD U.S. Index Fund - e', 'ETF', 160, 0.8, DECEMBER],
  ]),
]

const byTicker = new Map(SECURITIES.map((security) => [security.ticker, security]))

export const findSecurity = (ticker: string) => byTicker.get(ticker.trim().toUpperCase())

/** Yearly cost of the funds, in percent. */
export const FUND_FEES: ReadonlyMap<string, number> = new Map([
  ['XEQT.TO', 0.2],
  ['XGRO.TO', 0.2],
  ['XBAL.TO', 0.2],
  ['VEQT.TO', 0.24],
  ['VGRO.TO', 0.24],
  ['VBAL.TO', 0.24],
  ['VFV.TO', 0.09],
  ['VUN.TO', 0.17],
  ['VCN.TO', 0.05],
  ['XIC.TO', 0.06],
  ['XIU.TO', 0.18],
  ['XEF.TO', 0.22],
  ['XEC.TO', 0.28],
  ['XAW.TO', 0.22],
  ['XAB.TO', 0.1],
  ['ZAG.TO', 0.09],
  ['ZCN.TO', 0.06],
  ['ZSP.TO', 0.09],
  ['CASH.TO', 0.11],
  ['VRE.TO', 0.39],
  ['VOO', 0.03],
  ['VTI', 0.03],
  ['VT', 0.06],
  ['SPY', 0.09],
  ['QQQ', 0.2],
  ['SCHD', 0.06],
  ['TDB900.TO', 0.28],
  ['TDB902.TO', 0.29],
])

/** Its fee is always asked for too often, so that the wait can be seen. */
export const BUSY_FEE_TICKER = 'HXDM.U.TO'
