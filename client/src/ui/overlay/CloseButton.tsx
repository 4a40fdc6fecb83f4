import { X } from 'lucide-react'
import './closeButton.css'

interface CloseButtonProps {
  label: string
  /** For a button that does more than closing. */
  title?: string
  onClose: () => void
}

/** The button in the upper right corner of a dialog or a sheet. */
export const CloseButton = ({ label, title, onClose }: CloseButtonProps) => (
  <button type="button" className="close-button" aria-label={label} title={title} onClick={onClose}>
    <X size={18} aria-hidden />
  </button>
)
