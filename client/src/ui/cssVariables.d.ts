import 'react'

declare module 'react' {
  // Allows CSS variables in an element's `style`.
  interface CSSProperties {
    [variable: `--${string}`]: string | number | undefined
  }
}
