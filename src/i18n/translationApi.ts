import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { maybeText, text } from '#/core/net/schemas';

const TranslationResult = v.object({ text, source: maybeText });
export type TranslationResult = v.InferOutput<typeof TranslationResult>;

export async function translate(written: string, target: string): Promise<TranslationResult> {
  const { data } = await apiClient.post('/apis/translate', { text: written, target });
  const result = v.parse(TranslationResult, data);
  // Set apart, a tag in other letters than its sentence keeps the sign in front.
  return { ...result, text: result.text.replace(/[#@][\p{L}\p{N}_.]+/gu, '\u2068$&\u2069') };
}
