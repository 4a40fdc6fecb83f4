export type TextParams = Readonly<Record<string, string | number>>

/** Puts each value in the place of its `{{name}}`. What a value itself contains is not looked at again. */
export const fillText = (text: string, params: TextParams) =>
  text.replace(/\{\{(\w+)\}\}/g, (placeholder, name: string) =>
    Object.hasOwn(params, name) ? String(params[name]) : placeholder,
  )
