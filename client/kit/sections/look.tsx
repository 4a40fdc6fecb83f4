/*
 * Prints the design tokens as samples: colours, text colours, font sizes, corners, shadows and
 * spaces. Each list holds token names or their endings, and the markup builds a CSS variable
 * reference from each entry. Nothing here holds a token's value, so the samples follow the style
 * sheets.
 */
import { formatCurrency } from '../../src/lib/format'
import { useLanguage } from '../../src/state/language/LanguageProvider'

/**
 * Full variable names, handed to the style sheet through `--swatch`. A misspelled name causes no
 * error, since CSS just drops a reference that it can't resolve.
 */
const COLORS = [
  '--page-bg',
  '--panel-bg',
  '--raised-bg',
  '--inset-bg',
  '--hover-bg',
  '--pressed-bg',
  '--panel-border',
  '--control-border',
  '--skeleton',
  '--accent-blue',
  '--accent-soft',
  '--accent-green',
  '--accent-amber',
  '--accent-danger',
  '--accent-pink',
  '--accent-purple',
]

/**
 * Shown as coloured text on a panel, while the list above is shown as swatches.
 */
const TEXTS = [
  '--text-primary',
  '--text-secondary',
  '--text-muted',
  '--accent-blue-text',
  '--status-success-text',
  '--status-warning-text',
  '--status-danger-text',
  '--accent-pink-text',
  '--accent-purple-text',
  '--accent-rose-text',
]

/**
 * Endings, not full names: "xs" becomes `var(--radius-xs)`. The lists below work the same way with
 * their own prefixes.
 */
const RADII = ['xs', 'sm', 'md', 'lg', 'full']
const SHADOWS = ['sm', 'md', 'lg']
/**
 * Steps of the scale and not lengths. The list has gaps, with no 7, 9 or 11.
 */
const SPACES = [1, 2, 3, 4, 5, 6, 8, 10, 12]
const SIZES = ['3xl', '2xl', 'xl', 'lg', 'md', 'sm', 'xs', '2xs']

/**
 * The language matters for the sample amount, which is printed once per font size so that digits
 * and separators can be compared.
 */
function Look() {
  const { language } = useLanguage()
  return (
    <>
      <div className="kit-row">
        {COLORS.map((token) => (
          <span key={token} className="kit-swatch" style={{ '--swatch': `var(${token})` }}>
            {token}
          </span>
        ))}
      </div>
      <div className="surface-flat kit-panel">
        {TEXTS.map((token) => (
          <p key={token} style={{ color: `var(${token})` }}>
            {token}
          </p>
        ))}
      </div>
      {SIZES.map((size) => (
        <p key={size} style={{ fontSize: `var(--text-${size})` }}>
          {formatCurrency(1234567.89, language, { decimals: 2 })} {size}
        </p>
      ))}
      <div className="kit-row">
        {RADII.map((size) => (
          <span key={size} className="kit-shape" style={{ borderRadius: `var(--radius-${size})` }}>
            radius {size}
          </span>
        ))}
        {SHADOWS.map((size) => (
          <span key={size} className="kit-shape" style={{ boxShadow: `var(--shadow-${size})` }}>
            shadow {size}
          </span>
        ))}
      </div>
      <div className="kit-row">
        {SPACES.map((step) => (
          <span key={step} className="kit-space" style={{ '--space': `var(--space-${step})` }}>
            {step}
          </span>
        ))}
      </div>
    </>
  )
}

/**
 * Order 0 puts this section at the top of the page.
 */
export const section = { title: 'Colours, type and shapes', order: 0, Section: Look }
