/**
 * Spread on an element whose text no recording may show, such as an amount or an e-mail address:
 * `<span {...ANALYTICS_MASK_MARKS}>`. An element with classes of its own takes `data-ph-mask` alone, and a name or a
 * sentence takes `data-ph-mask="words"`: its figures aren't set as wide as those of an amount.
 */
export const ANALYTICS_MASK_MARKS = { className: 'ph-mask', 'data-ph-mask': '' } as const
