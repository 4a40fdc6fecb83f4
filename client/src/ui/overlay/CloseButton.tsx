import { X } from 'lucide-react'
import './closeButton.css'

/** In the upper right corner of a dialog or a sheet. */
export const CloseButton = ({ label, onClose }: { label: string; onClose: () => void }) => (
  <button type="button" className="close-button" aria-label={label} onClick={onClose}>
    <X size={18} aria-hidden />
  </button>
)
