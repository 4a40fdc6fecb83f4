/** What the holdings are made of, by sector, country and kind. */
export const AllocationPanel = () => null
