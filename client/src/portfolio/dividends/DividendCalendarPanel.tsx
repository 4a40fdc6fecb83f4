/** Which dividends come in which month. */
export const DividendCalendarPanel = () => null
