/** The form that a value in a setup must have. */
export type Form =
  | 'text'
  | 'number'
  | 'whole'
  | 'flag'
  | { list: Form }
  | { map: Form }
  | { oneOf: readonly string[] }
  /** One of several forms. */
  | { either: readonly Form[] }
  | { record: Readonly<Record<string, Form>>; needs?: readonly string[] };

/**
 * The key type covers exactly the forms that are plain texts, so a new one without a test here is
 * a type error.
 */
const SIMPLE: Record<Form & string, (value: unknown) => boolean> = {
  text: (value) => typeof value === 'string',
  // NaN and the infinities are of type number too, but JSON can't store them.
  number: (value) => typeof value === 'number' && Number.isFinite(value),
  whole: Number.isInteger,
  flag: (value) => typeof value === 'boolean',
};

/**
 * Lists and null are objects as well for `typeof`, so both are ruled out here.
 */
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Returns the faults of a value. Each fault names the path to the wrong part. */
export function checkForm(value: unknown, form: Form, path: string): string[] {
  if (typeof form === 'string') return SIMPLE[form](value) ? [] : [`${path} is no ${form}`];
  // The cast is only for the compiler; a value that isn't a text is simply not found.
  if ('oneOf' in form)
    return form.oneOf.includes(value as string) ? [] : [`${path} is none of ${form.oneOf.join(', ')}`];
  // One form without faults is enough. If none fits, the faults of the first form are returned, so
  // its place in the list decides the message: 5 for a text or a list of texts gives "is no text".
  if ('either' in form) {
    const tried = form.either.map((each) => checkForm(value, each, path));
    return tried.some((faults) => !faults.length) ? [] : tried[0]!;
  }
  if ('list' in form) {
    if (!Array.isArray(value)) return [`${path} is no list`];
    // The path grows with each level, for example to `setup.tools.tool1.target[2]`.
    return value.flatMap((each, i) => checkForm(each, form.list, `${path}[${i}]`));
  }
  if (!isRecord(value)) return [`${path} is no record`];
  if ('map' in form) return Object.entries(value).flatMap(([key, each]) => checkForm(each, form.map, `${path}.${key}`));
  const missing = (form.needs ?? []).filter((key) => value[key] === undefined).map((key) => `${path} has no ${key}`);
  // Unknown keys are faults too, so a misspelt optional key doesn't go unnoticed.
  const wrong = Object.entries(value).flatMap(([key, each]) =>
    form.record[key] ? checkForm(each, form.record[key], `${path}.${key}`) : [`${path} has an unknown key ${key}`],
  );
  return [...missing, ...wrong];
}
