import { Star } from 'lucide-react'
import { useState } from 'react'
import { useTexts } from '../../state/language/useTexts'
import './feedback.css'
import { TEXTS } from './texts'

/** One to five stars. Pressing the chosen one again removes the rating. */
export function StarRating({ rating, onChange }: { rating: number; onChange: (rating: number) => void }) {
  const text = useTexts(TEXTS)
  const [hovered, setHovered] = useState(0)
  return (
    <fieldset className="feedback__stars">
      <legend>{text.rating}</legend>
      {[1, 2, 3, 4, 5].map((star) => (
        <button
          key={star}
          type="button"
          aria-label={text.stars(star)}
          aria-pressed={star === rating}
          data-filled={star <= (hovered || rating)}
          data-large={star <= Math.max(hovered, rating)}
          onPointerEnter={() => setHovered(star)}
          onPointerLeave={() => setHovered(0)}
          onClick={() => onChange(star === rating ? 0 : star)}
        >
          <Star size={24} aria-hidden />
        </button>
      ))}
    </fieldset>
  )
}
