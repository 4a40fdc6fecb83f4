/** Hides the chart library's warning about containers without a size: the chart is drawn as soon as there is one. */
export function quietChartWarnings() {
  const warn = console.warn.bind(console)
  console.warn = (...args: unknown[]) => {
    const [first] = args
    const isAboutSize =
      typeof first === 'string' && first.includes('width(-1)') && first.includes('height(-1)')
    if (!isAboutSize) warn(...args)
  }
}
