import type { ReactNode } from 'react'
import { ColorblindCuesProvider } from '../state/colorCues/ColorblindCuesProvider'
import { FontProvider } from '../state/font/FontProvider'
import { LanguageProvider } from '../state/language/LanguageProvider'
import { ThemeProvider } from '../state/theme/ThemeProvider'

/** How this person wants to see the application: outermost, so that everything inside follows. */
export const Preferences = ({ children }: { children: ReactNode }) => (
  <ThemeProvider>
    <FontProvider>
      <ColorblindCuesProvider>
        <LanguageProvider>{children}</LanguageProvider>
      </ColorblindCuesProvider>
    </FontProvider>
  </ThemeProvider>
)
