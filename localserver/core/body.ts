import type { IncomingMessage } from 'node:http';
import { refuse, type SentFile } from './request';

const LARGEST_UPLOAD = 200 * 1024 * 1024;
/** For JSON, and for the texts of a form together. */
const LARGEST_TEXT = 1024 * 1024;
const DEEPEST = 32;

/** What is nested deeper would overflow the stack when it is copied or sent on. */
export const isShallow = (value: unknown, depth = 0): boolean =>
  typeof value !== 'object' ||
  !value ||
  Buffer.isBuffer(value) ||
  (depth < DEEPEST && Object.values(value).every((inner) => isShallow(inner, depth + 1)));

export const shallow = (value: unknown) => (isShallow(value) ? value : refuse(400, 'That is nested too deeply'));

function parseJson(json: string): unknown {
  try {
    return JSON.parse(json);
  } catch {
    return refuse(400, 'That is not JSON');
  }
}

/** The JSON, or the texts and files of a form. `body` is undefined when none was sent. */
export async function readBody(request: IncomingMessage): Promise<{ body?: unknown; files: SentFile[] }> {
  const type = request.headers['content-type'] ?? '';
  const isForm = type.startsWith('multipart/form-data');
  const largest = isForm ? LARGEST_UPLOAD : LARGEST_TEXT;
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    // What is too much is read to its end all the same: a browser hears no answer before it has sent everything.
    if (size <= largest) chunks.push(chunk);
  }
  if (size > largest) return isForm ? refuse(413, 'That file is too large') : refuse(400, 'That is too much text');
  const bytes = Buffer.concat(chunks);
  if (size && isForm) return readForm(new Response(bytes, { headers: { 'content-type': type } }));
  return {
    body: size && type.startsWith('application/json') ? shallow(parseJson(bytes.toString())) : undefined,
    files: [],
  };
}

async function readForm(sent: Response) {
  const form = await sent.formData().catch(() => refuse(400, 'That form can’t be read'));
  const texts = new Map<string, string[]>();
  const files: SentFile[] = [];
  let size = 0;
  for (const [field, value] of form as unknown as Iterable<[string, string | File]>) {
    if (typeof value !== 'string') {
      files.push({ field, name: value.name, type: value.type, bytes: Buffer.from(await value.arrayBuffer()) });
      continue;
    }
    size += field.length + value.length;
    if (size > LARGEST_TEXT) refuse(400, 'That is too much text');
    if (!texts.has(field)) texts.set(field, []);
    texts.get(field)!.push(value);
  }
  const fields = [...texts].map(([field, values]) => [field, values.length > 1 ? values : values[0]]);
  return { body: Object.fromEntries(fields), files };
}
