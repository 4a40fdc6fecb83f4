// What the buttons say that stand under answers of several categories.
export const OPEN_DEBT_VS_INVEST = { en: 'Open Debt vs Invest', fr: 'Ouvrir Rembourser ou investir' }
