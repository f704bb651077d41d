import type { IncomingMessage } from 'node:http';
import { refuse, type SentFile } from './request';

const LARGEST_BODY = 200 * 1024 * 1024;

export async function readBody(request: IncomingMessage): Promise<{ body: Record<string, any>; files: SentFile[] }> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    // What is too much is read to its end all the same: a browser hears no answer before it has sent everything.
    if (size <= LARGEST_BODY) chunks.push(chunk);
  }
  if (size > LARGEST_BODY) refuse(413, 'That file is too large');
  const bytes = Buffer.concat(chunks);
  const type = request.headers['content-type'] ?? '';
  if (!bytes.length) return { body: {}, files: [] };
  if (!type.startsWith('multipart/form-data')) {
    const body = type.startsWith('application/json') ? parseJson(bytes.toString()) : {};
    return { body: body && typeof body === 'object' ? body : {}, files: [] };
  }
  const form = await new Response(bytes, { headers: { 'content-type': type } })
    .formData()
    .catch(() => refuse(400, 'That form can’t be read'));
  const body: Record<string, any> = {};
  const files: SentFile[] = [];
  for (const [field, value] of form as unknown as Iterable<[string, string | File]>) {
    if (typeof value === 'string') body[field] = field in body ? [body[field], value].flat() : value;
    else files.push({ field, name: value.name, type: value.type, bytes: Buffer.from(await value.arrayBuffer()) });
  }
  return { body, files };
}

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return refuse(400, 'That is not JSON');
  }
}
