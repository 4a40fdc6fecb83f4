/*
 * Offers four areas for trying gestures: two lists to reorder, a card to swipe and a panel to pull
 * down. The hooks track the pointer and return props to spread, while the code here decides what a
 * finished gesture changes.
 */
import { GripVertical } from 'lucide-react'
import { useRef, useState } from 'react'
import { usePullToRefresh } from '../../src/ui/gestures/usePullToRefresh'
import { useSwipe } from '../../src/ui/gestures/useSwipe'
import { useReorderDrag } from '../../src/ui/reorder/useReorderDrag'
import './gestures.css'

/**
 * With `fromSurface` the whole row takes the drag props, otherwise just the grip icon does.
 */
function Reordered({ fromSurface }: { fromSurface: boolean }) {
  // The names serve as drag keys and React keys, so they must differ.
  const [accounts, setAccounts] = useState(['TFSA', 'RRSP', 'FHSA', 'Margin'])
  const { dragging, itemRef, handleProps, surfaceProps } = useReorderDrag({
    keys: accounts,
    mouseFromSurface: fromSurface,
    onReorder: (from, to) =>
      setAccounts((known) => {
        // Removes first, then inserts, so `to` is the final position. Moving 0 to 2 turns TFSA,
        // RRSP, FHSA, Margin into RRSP, FHSA, TFSA, Margin. If `from` is out of range the same
        // array is returned and nothing changes.
        const moved = known[from]
        return moved ? known.toSpliced(from, 1).toSpliced(to, 0, moved) : known
      }),
  })
  return (
    <ul className="kit-list" data-testid={fromSurface ? 'surface-list' : 'handle-list'}>
      {accounts.map((account) => (
        <li key={account} ref={itemRef(account)} data-lifted={dragging === account}>
          {fromSurface ? (
            <div {...surfaceProps(account)}>{account}</div>
          ) : (
            <div>
              <span {...handleProps(account)}>
                <GripVertical size={16} aria-hidden />
              </span>
              {account}
            </div>
          )}
        </li>
      ))}
    </ul>
  )
}

function Swiped() {
  const [last, setLast] = useState('nowhere')
  const card = useRef<HTMLDivElement>(null)
  // Writes to the element directly, so following the finger needs no render. The card has no
  // `style` prop that a later render could put over it.
  const move = (transform: string) => {
    if (card.current) card.current.style.transform = transform
  }
  const { bind } = useSwipe({
    direction: 'horizontal',
    mouseEnabled: true,
    onMove: (dx) => move(`translateX(${dx}px)`),
    // An empty string removes the inline transform, which puts the card back in its place.
    onEnd: () => move(''),
    onSwipeLeft: () => setLast('left'),
    onSwipeRight: () => setLast('right'),
  })
  return (
    <div {...bind} className="surface-flat kit-panel">
      <div ref={card}>Swipe this card. Last swiped: {last}</div>
    </div>
  )
}

function Pulled() {
  const { handlers, pullDistance, isRefreshing } = usePullToRefresh({
    // Stands for a refresh that takes 800 milliseconds.
    onRefresh: () => new Promise((resolve) => setTimeout(resolve, 800)),
  })
  return (
    <div {...handlers} className="surface-flat kit-panel" style={{ marginTop: pullDistance }}>
      {isRefreshing ? 'Refreshing…' : 'On a phone, with the page at its top: pull me down'}
    </div>
  )
}

const Gestures = () => (
  <div className="kit-gestures">
    <Reordered fromSurface={false} />
    <Reordered fromSurface />
    <Swiped />
    <Pulled />
  </div>
)

export const section = { title: 'Gestures', order: 30, Section: Gestures }
