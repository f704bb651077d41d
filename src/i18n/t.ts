/** The text in the user's language, with its `{{places}}` filled in. What is drawn is translated by itself. */
export function t(text: string, values: Record<string, string | number> = {}) {
  return text.replace(/\{\{(\w+)\}\}/g, (place, name: string) => String(values[name] ?? place));
}
