// Runs in the page, in place of the bot challenge's own script, and offers the same three functions. There is nothing
// to solve: each token comes from the local backend, which accepts it once.
;(() => {
  /** @typedef {{ callback: (token: string) => void, 'error-callback': () => void }} Options */
  /** @type {Map<string, Options>} */
  const widgets = new Map()
  const { src } = /** @type {HTMLScriptElement} */ (document.currentScript)
  let count = 0

  /** @param {string} widget */
  async function answer(widget) {
    const token = await fetch(new URL('token', src), { method: 'POST' })
      .then(async (response) => (response.ok ? (await response.json()).token : null))
      .catch(() => null)
    const options = widgets.get(widget)
    if (token) options?.callback(token)
    else options?.['error-callback']()
  }

  const page = /** @type {Record<string, any>} */ (/** @type {unknown} */ (window))
  page.turnstile = {
    /** @param {Element} _container @param {Options} options */
    render(_container, options) {
      const widget = `widget ${++count}`
      widgets.set(widget, options)
      void answer(widget)
      return widget
    },
    reset: answer,
    /** @param {string} widget */
    remove: (widget) => widgets.delete(widget),
  }
  page[new URL(src).searchParams.get('onload') ?? '']?.()
})()
