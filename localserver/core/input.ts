import * as v from 'valibot';
import { isShallow } from './body';
import { refuse, type SignedCall } from './request';

/** A schema for each field, or one schema for the whole. */
type Shape = v.ObjectEntries | v.GenericSchema;
type Parsed<S extends Shape> = S extends v.GenericSchema
  ? v.InferOutput<S>
  : S extends v.ObjectEntries
    ? v.InferOutput<v.ObjectSchema<S, undefined>>
    : never;

/**
 * The one way to read what a caller sent: `withInput({ postId: id }, ({ input }) => …)`, for routes and events alike.
 * What doesn't fit is refused with 400 and the schema's message, or one that names the field. Fields that aren't
 * listed are dropped.
 */
export function withInput<S extends Shape, C extends { input: unknown } = SignedCall>(
  shape: S,
  handler: (call: C & { input: Parsed<S> }) => unknown,
): (call: C) => unknown {
  const schema = ('~run' in shape ? shape : v.object(shape)) as v.GenericSchema;
  // The test of bad input makes its cases from `schema`.
  return Object.assign((call: C) => handler({ ...call, input: parse(schema, call.input) as Parsed<S> }), { schema });
}

function parse(schema: v.GenericSchema, input: unknown) {
  // Valibot's own messages repeat what was sent, passwords too.
  const config = { abortEarly: true, message: '' };
  const { issues, output } = v.safeParse(schema, input, config);
  if (!issues) return output;
  const [issue] = issues;
  const field = v.getDotPath(issue) ?? '';
  // A missing field is an issue of the object, but its own schema has the message for it.
  const missing = issue.input === undefined && (schema as { entries?: v.ObjectEntries }).entries?.[field];
  const message = issue.message || (missing && v.safeParse(missing, undefined, config).issues?.[0].message);
  const problem = issue.type === 'max_length' ? 'is too long' : 'is missing or can’t be read';
  return refuse(400, message || `${field ? `“${field}”` : 'What was sent'} ${problem}`);
}

/** The most characters of a name or a title, and of what people write at length. */
export const SHORT_TEXT = 200;
export const LONG_TEXT = 10_000;

/** Trimmed; missing and `null` give "". */
export const text = (most = SHORT_TEXT) => v.nullish(v.pipe(v.string(), v.maxLength(most), v.trim()), '');

/** Trimmed and not empty. Its length is checked first, so a pattern that follows never meets a huge text. */
export const requiredText = (message?: string, most = SHORT_TEXT) =>
  v.pipe(v.string(message), v.maxLength(most), v.trim(), v.nonEmpty(message));

/** A password, code or token, exactly as it was sent; missing gives "". */
export const secret = v.nullish(v.pipe(v.string(), v.maxLength(4000)), '');

export const id = requiredText();

/** May be missing or `null`: both give `undefined`. */
export const optional = <S extends v.GenericSchema>(schema: S) =>
  v.optional(
    v.pipe(
      v.nullable(schema),
      v.transform((value) => (value ?? undefined) as v.InferOutput<S> | undefined),
    ),
  );

export const list = <S extends v.GenericSchema>(item: S, most: number, message?: string) =>
  v.pipe(v.array(item, message), v.maxLength(most, message));

export const number = (min: number, max: number, message?: string) =>
  v.pipe(v.number(message), v.minValue(min, message), v.maxValue(max, message));

export const integer = (min: number, max: number, message?: string) =>
  v.pipe(number(min, max, message), v.integer(message));

/** A number in a query or a form, where it travels as a text. */
export const numberText = (min: number, max: number, message?: string) =>
  v.pipe(requiredText(message), v.transform(Number), number(min, max, message));

export const date = (message?: string) =>
  v.pipe(
    requiredText(message),
    v.check((value) => !Number.isNaN(Date.parse(value)), message),
  );

export const isEmail = (value: string) => /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(value);

export const emailAddress = v.pipe(
  requiredText('Enter a valid email address.', 254),
  v.toLowerCase(),
  v.check(isEmail, 'Enter a valid email address.'),
);

/** A small object that is kept as it came, and never looked into. */
export const anyObject = v.pipe(
  v.record(v.string(), v.unknown()),
  v.check((value) => JSON.stringify(value).length <= 4000),
);

/** A field that travels as JSON inside a form; missing and empty are read as `null`. */
export const jsonText = <S extends v.GenericSchema>(schema: S) =>
  v.optional(
    v.pipe(
      v.string(),
      v.transform((value) => value || 'null'),
      v.parseJson(),
      v.check(isShallow),
      schema,
    ),
    '',
  );
