/** A path with every inserted value encoded: apiPath`/apis/feed/posts/${id}`. */
export const apiPath = (texts: TemplateStringsArray, ...values: (string | number)[]) =>
  String.raw({ raw: texts }, ...values.map(encodeURIComponent));

export type Query = Record<string, string | number | boolean | null | undefined>;

/** The address with its query; values that aren't set are left out. */
export function withQuery(address: string, query: Query = {}) {
  const set = Object.entries(query).filter(([, value]) => value !== undefined && value !== null);
  const text = set.map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`).join('&');
  return text ? `${address}?${text}` : address;
}
