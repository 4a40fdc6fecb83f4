export type TextParams = Readonly<Record<string, string | number>>

/** Replaces each `{{name}}` by its value. Placeholders inside a value are left as they are. */
export const fillText = (text: string, params: TextParams) =>
  text.replace(/\{\{(\w+)\}\}/g, (placeholder, name: string) =>
    Object.hasOwn(params, name) ? String(params[name]) : placeholder,
  )
