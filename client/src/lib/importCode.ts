/** Files that are here or on their way. Those that the page itself names come before this code. */
const files = new Map<string, Promise<unknown>>()
for (const { href } of document.querySelectorAll<HTMLLinkElement>('[rel=modulepreload], [rel=stylesheet]'))
  files.set(href, Promise.resolve())

// Browsers ask again for a script that failed only if its address ends differently after the "#". In Chrome this works
// with "modulepreload" alone. In Firefox that would also fetch what the module imports, under the addresses that an
// import needs.
const isChrome = 'userAgentData' in navigator
let ending = isChrome ? '#' : ''
let failures = 0

function fetchFile(href: string): Promise<unknown> {
  const link = document.createElement('link')
  link.crossOrigin = ''
  if (href.endsWith('.css')) {
    link.rel = 'stylesheet'
    link.href = href
  } else {
    link.rel = isChrome ? 'modulepreload' : 'preload'
    link.as = 'script'
    link.href = href + ending
  }
  document.head.append(link)
  return new Promise((resolve, reject) => {
    link.onload = resolve
    link.onerror = () => {
      ending = `#${++failures}`
      files.delete(href)
      link.remove()
      reject(new TypeError(`Failed to fetch ${href}`))
    }
    // The desktop shell and the iPhone app have all scripts on the device.
    if (link.as && !href.startsWith('http')) resolve(null)
  })
}

/**
 * Every `import()` of a release goes through this function, with all files that the code needs. After an import that
 * failed, browsers refuse the module until the page is reloaded. So it begins only once all files are there.
 */
export async function importCode<T>(load: () => Promise<T>, paths: string[], importer: string): Promise<T> {
  await Promise.all(
    paths.map((path) => {
      const { href } = new URL(path, importer)
      const fetched = files.get(href) ?? fetchFile(href)
      files.set(href, fetched)
      return fetched
    }),
  )
  return load()
}
