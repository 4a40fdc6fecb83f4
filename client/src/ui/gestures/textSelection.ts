/** A mouse that drags must not select the text that it passes. */
export function pauseTextSelection() {
  document.body.style.userSelect = 'none'
}

export function resumeTextSelection() {
  document.body.style.userSelect = ''
}
