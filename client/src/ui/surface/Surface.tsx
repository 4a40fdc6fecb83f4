import type { ComponentProps } from 'react'
import './surface.css'

export const SURFACE_CLASSES = { panel: 'glass-panel', flat: 'surface-flat' } as const

interface SurfaceProps extends ComponentProps<'div'> {
  treatment?: keyof typeof SURFACE_CLASSES
}

export const Surface = ({ treatment = 'panel', className, ...rest }: SurfaceProps) => (
  <div {...rest} className={[SURFACE_CLASSES[treatment], className].filter(Boolean).join(' ')} />
)
