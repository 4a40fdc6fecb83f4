/*
 * Gathers what appears above or beside the page: toasts, questions, sheets, menus, tooltips and
 * sliding panes. Toasts and questions are started by plain function calls, and the section mounts
 * one toast container and one dialog host at its end. Sheets, menus and panes keep their open
 * state in their own component or hook. Several parts are nested on purpose of testing, such as a
 * select and a question inside a sheet inside a pane.
 */
import { useReducer, useState } from 'react'
import { usePortalBackHandler } from '../../src/state/backStack/backStack'
import { confirm, notify } from '../../src/state/questions/questions'
import { toast } from '../../src/state/toasts/toasts'
import { Button } from '../../src/ui/button/Button'
import { ConfirmDialogHost } from '../../src/ui/dialog/ConfirmDialogHost'
import { PortalDropdown } from '../../src/ui/dropdown/PortalDropdown'
import { usePortalDropdown } from '../../src/ui/dropdown/usePortalDropdown'
import { AnimatedTabPanel } from '../../src/ui/panes/AnimatedTabPanel'
import { SlidePanes } from '../../src/ui/panes/SlidePanes'
import { StepLabel } from '../../src/ui/panes/StepLabel'
import { CustomSelect } from '../../src/ui/select/CustomSelect'
import { BottomSheet } from '../../src/ui/sheet/BottomSheet'
import { TabSelector } from '../../src/ui/tabs/TabSelector'
import { ToastContainer } from '../../src/ui/toast/ToastContainer'
import { GlossaryTip } from '../../src/ui/tooltip/GlossaryTip'
import { InfoTip } from '../../src/ui/tooltip/InfoTip'
import { Tooltip } from '../../src/ui/tooltip/Tooltip'

function Toasts() {
  // Numbers the notices from 1, so each click gives a different text.
  const [count, add] = useReducer((n: number) => n + 1, 1)
  return (
    <div className="kit-row">
      <Button
        onClick={() => {
          // Uses the count of the current render: the first click says 1, and the call below makes
          // the next one say 2.
          toast.info(`Notice number ${count}`)
          add()
        }}
      >
        Info toast
      </Button>
      <Button onClick={() => toast.success('Saved')}>Success toast</Button>
      <Button
        onClick={() => toast.error('The prices could not be loaded', { retry: () => toast.info('Trying') })}
      >
        Error toast
      </Button>
    </div>
  )
}

function Questions() {
  const [answer, setAnswer] = useState('none')
  // Waits until the question is settled, then records the result. A falsy result counts as "no".
  const ask = async (tone: 'default' | 'warning' | 'danger') => {
    const yes = await confirm({ title: 'Clear this form?', message: 'Your entries are removed.', tone })
    setAnswer(yes ? 'yes' : 'no')
  }
  return (
    <div className="kit-row">
      <Button onClick={() => void ask('default')}>Ask</Button>
      <Button onClick={() => void ask('danger')}>Ask about danger</Button>
      <Button
        onClick={() => {
          // The first call is not awaited, so the second question is asked while the first is
          // still unanswered. The text ends up showing whichever answer arrives last.
          void ask('default')
          void ask('warning')
        }}
      >
        Ask twice
      </Button>
      <Button onClick={() => void notify({ message: 'Your export is ready.' })}>Notify</Button>
      <span>Answer: {answer}</span>
    </div>
  )
}

/**
 * Keeps its own value, so the copy in the sheet and the one on the page don't affect each other.
 * The options cover a disabled entry, a group without options and a group with two.
 */
function Provinces() {
  const [province, setProvince] = useState('ON')
  return (
    <CustomSelect value={province} onChange={setProvince} ariaLabel="Province" triggerMinWidth={220}>
      <option value="ON">Ontario</option>
      <option value="QC">Québec</option>
      <option value="BC" disabled>
        British Columbia
      </option>
      <optgroup label="──" />
      <optgroup label="Territories">
        <option value="YT">Yukon</option>
        <option value="NU">Nunavut</option>
      </optgroup>
    </CustomSelect>
  )
}

/**
 * Used on the page and again in the panes, with separate state for each. A press in the sheet's
 * first row redraws it, and the count on the Done button shows how often that happened.
 */
function Sheets() {
  const [open, setOpen] = useState(false)
  // Null opens the sheet without an anchor. The value stays after closing, so each opening has to
  // set it again.
  const [anchor, setAnchor] = useState<HTMLElement | null>(null)
  // Lets people check that a dialog stays in place when it is drawn again while another one is above it.
  const [drawings, redraw] = useReducer((n: number) => n + 1, 0)
  // React batches both updates into one render, so the sheet does not open with the anchor from
  // last time.
  const show = (beside: HTMLElement | null) => {
    setAnchor(beside)
    setOpen(true)
  }
  return (
    <div className="kit-row">
      <Button onClick={() => show(null)}>Open a sheet</Button>
      <Button onClick={(event) => show(event.currentTarget)}>Open it beside this button</Button>
      <BottomSheet
        open={open}
        onClose={() => setOpen(false)}
        labelledBy="kit-sheet"
        head={<span id="kit-sheet">A sheet</span>}
        closeLabel="Close"
        anchor={anchor}
      >
        {(close) => (
          <>
            <div className="kit-row" onPointerDown={redraw}>
              <Provinces />
              <Button onClick={() => void confirm({ message: 'On top of the sheet' })}>Ask here</Button>
            </div>
            <Button variant="primary" fullWidth onClick={close}>
              Done after {drawings} drawings
            </Button>
          </>
        )}
      </BottomSheet>
    </div>
  )
}

/**
 * `mounted` decides whether the dropdown is drawn and `isOpen` what the button reports, because
 * the two can differ while `closing` plays out. Both refs have to be attached for the hook to know
 * its elements.
 */
function Menu() {
  const { triggerRef, dropdownRef, isOpen, mounted, closing, toggle, close, pos } = usePortalDropdown()
  return (
    <>
      <Button ref={triggerRef} aria-expanded={isOpen} onClick={toggle}>
        Menu
      </Button>
      {mounted && (
        <PortalDropdown pos={pos} dropdownRef={dropdownRef} closing={closing} width={240}>
          {['Rename', 'Duplicate', 'Remove'].map((label) => (
            <Button key={label} variant="ghost" fullWidth onClick={close}>
              {label}
            </Button>
          ))}
        </PortalDropdown>
      )}
    </>
  )
}

function Panes() {
  // Shared by the tabs, the sliding panes and the text panel, which keeps them in step. The back
  // handler is active for 1 and 2 and goes straight to 0, so Back from the third pane skips the
  // second.
  const [index, setIndex] = useState(0)
  // Back leaves the second pane, like an open calculator.
  usePortalBackHandler(index > 0, () => setIndex(0))
  // The keys are the positions 0 to 2, so the selected key can also look up its label in this
  // list. The text further down repeats 1, 31 or 61 times, which gives the panels very different
  // heights to move between.
  const options = ['First', 'Second', 'Third'].map((label, key) => ({ key, label }))
  return (
    <>
      <TabSelector
        options={options}
        value={index}
        onChange={setIndex}
        ariaLabel="Panes"
        controls="kit-pane"
      />
      <SlidePanes
        index={index}
        paneClassName="surface-flat kit-panel"
        paneProps={{ role: 'tabpanel', id: 'kit-pane', 'aria-label': 'Pane' }}
      >
        <StepLabel
          num={`0${index + 1}`}
          title={options[index]?.label ?? ''}
          caption="What this step is about."
        />
        {index > 0 && <Sheets />}
      </SlidePanes>
      <AnimatedTabPanel value={index}>
        <p>{'Some more text. '.repeat(1 + index * 30)}</p>
      </AnimatedTabPanel>
    </>
  )
}

/**
 * The container and the host stand here once, outside the parts that call them, so a toast or
 * question doesn't depend on the sheet or pane it came from staying mounted.
 */
const Overlays = () => (
  <>
    <Toasts />
    <Questions />
    <Sheets />
    <div className="kit-row">
      <Provinces />
      <Menu />
      <span>
        Price
        <InfoTip text="The current price of one share." />
      </span>
      <span>
        Return <GlossaryTip fieldKey="portfolio.return" />
      </span>
      <Tooltip text="Opens below, whatever the room." placement="bottom">
        Hover me
      </Tooltip>
    </div>
    <Panes />
    <ToastContainer />
    <ConfirmDialogHost />
  </>
)

/**
 * Order 20 places this after the buttons at 10 and before the forms at 30.
 */
export const section = { title: 'What opens and closes', order: 20, Section: Overlays }
