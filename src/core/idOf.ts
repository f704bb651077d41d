/** The id of something that the server sends as a record or as the id alone; empty when there is none. */
export function idOf(value: unknown): string {
  const id = value !== null && typeof value === 'object' ? (value as { _id?: unknown })._id : value;
  return typeof id === 'string' || typeof id === 'number' ? String(id) : '';
}
