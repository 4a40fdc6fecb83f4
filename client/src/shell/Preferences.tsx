import type { ReactNode } from 'react'
import { ColorblindCuesProvider } from '../state/colorCues/ColorblindCuesProvider'
import { FontProvider } from '../state/font/FontProvider'
import { LanguageProvider } from '../state/language/LanguageProvider'
import { ThemeProvider } from '../state/theme/ThemeProvider'

/**
 * How the person wants to see the application. These providers are outermost, since everything inside depends on them.
 */
export const Preferences = ({ children }: { children: ReactNode }) => (
  <ThemeProvider>
    <FontProvider>
      <ColorblindCuesProvider>
        <LanguageProvider>{children}</LanguageProvider>
      </ColorblindCuesProvider>
    </FontProvider>
  </ThemeProvider>
)
