/** Sends a form as its button does. Safari 15 has no `requestSubmit`. */
export const sendForm = (form: HTMLFormElement) =>
  form.dispatchEvent(new Event('submit', { bubbles: true, cancelable: true }))
