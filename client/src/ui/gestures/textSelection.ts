/** Keeps a drag with the mouse from selecting text. */
export function pauseTextSelection() {
  document.body.style.userSelect = 'none'
}

export function resumeTextSelection() {
  document.body.style.userSelect = ''
}
