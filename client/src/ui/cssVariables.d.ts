import 'react'

declare module 'react' {
  // A style may set a variable for its element's style sheet.
  interface CSSProperties {
    [variable: `--${string}`]: string | number | undefined
  }
}
