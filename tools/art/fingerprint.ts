import { createHash } from 'node:crypto';
import { pathToFileURL } from 'node:url';
import { Canvas, Path2D } from '@napi-rs/canvas';
import { ROOT } from '../games.ts';
import { isForeign, originOf, type Scope } from './reach.ts';

// What a recipe draws depends on the source text of its functions and on the values of the variables that they use. If
// those are functions, the same applies to them. Comments, layout and other code in the same files don't count.

const HERE = pathToFileURL(ROOT).href;
// Finds a variable's name (not a member's) and the member that is read from it, if any.
const NAMES = /(?<![\w$]|(?<!\.)\.)([A-Za-z_$][\w$]*)(?:\??\.([A-Za-z_$][\w$]*))?/g;

interface Code {
  text: string;
  /** The variables in the text that are defined outside it. */
  uses: [name: string, value: unknown][];
}

/** Whether a variable is only a cache, which can be ignored: a map that the function fills itself, or a WeakMap. */
const isMemory = (name: string, value: unknown, text: string) =>
  value instanceof WeakMap || (value instanceof Map && text.includes(`${name}.set(`));

const isRecord = (value: unknown): value is Scope =>
  typeof value === 'object' && value !== null && [Object.prototype, null].includes(Object.getPrototypeOf(value));

/** The members that the code reads from a record; undefined if it may read any. */
function membersRead(record: Scope, read: (string | undefined)[]): string[] | undefined {
  const isModule = Symbol.toStringTag in record;
  const plain = read.every((member) => member && (isModule || typeof record[member] !== 'function'));
  return plain ? (read as string[]) : undefined;
}

const codes = new WeakMap<object, Code | null>();

/** The code of one of our functions; null for functions of libraries and of the JavaScript engine. */
function codeOf(asked: object): Code | null {
  const known = codes.get(asked);
  if (known !== undefined) return known;
  const { file, scopes } = originOf(asked);
  if (isForeign(file)) {
    codes.set(asked, null);
    return null;
  }
  const text = String(asked);
  const words = new Map<string, (string | undefined)[]>();
  for (const [, name, member] of text.matchAll(NAMES)) words.set(name!, [...(words.get(name!) ?? []), member]);
  const uses: Code['uses'] = [];
  for (const [name, read] of words) {
    const scope = scopes.find((scope) => Object.hasOwn(scope, name));
    const value = scope?.[name];
    if (!scope || isMemory(name, value, text)) continue;
    const members = isRecord(value) ? membersRead(value, read) : undefined;
    if (members) for (const member of new Set(members)) uses.push([`${name}.${member}`, (value as Scope)[member]]);
    else uses.push([name, value]);
  }
  const code = { text, uses };
  codes.set(asked, code);
  return code;
}

/** The content of objects whose members don't show it: pictures, paths, bytes. */
function contentOf(value: object): string | Uint8Array | undefined {
  if (ArrayBuffer.isView(value)) return new Uint8Array(value.buffer, value.byteOffset, value.byteLength);
  if (value instanceof Canvas) return value.data();
  if (value instanceof Path2D) return value.toSVGString();
  if (value instanceof URL || value instanceof RegExp) return withoutRoot(String(value));
  return undefined;
}

/** Removes the project's folder from a text, so that the text is the same on every machine. */
const withoutRoot = (text: string) => text.replaceAll(HERE, '').replaceAll(ROOT, '');

/** A hash that changes whenever a recipe, or a part of one, would make something else. */
export function fingerprint(recipe: unknown): string {
  const hash = createHash('sha256');
  const seen = new Map<object, number>();
  const tell = (text: string | Uint8Array) => void hash.update(text).update('\0');
  /** The path to the current value, for error messages. */
  const way: string[] = [];

  function look(value: unknown): void {
    if (typeof value === 'string') tell(`"${withoutRoot(value)}`);
    // JavaScript engines differ in the last digits of their results.
    else if (typeof value === 'number') tell(`number ${Number(value.toPrecision(9))}`);
    else if (value === null || (typeof value !== 'object' && typeof value !== 'function'))
      tell(`${typeof value} ${String(value)}`);
    else if (seen.has(value)) tell(`seen ${seen.get(value)}`);
    else {
      seen.set(value, seen.size);
      if (typeof value === 'function') lookAtFunction(value);
      else lookAtObject(value);
    }
  }

  function lookAtFunction(value: object & { name: string }): void {
    const code = codeOf(value);
    tell(code ? code.text : value.name);
    if (code) lookInto([...code.uses, ...Object.entries(value)]);
  }

  function lookAtObject(value: object): void {
    const content = contentOf(value);
    if (content !== undefined) {
      tell(content);
      return;
    }
    const inside = value instanceof Map || value instanceof Set ? Object.entries([...value]) : Object.entries(value);
    if (!isRecord(value) && !Array.isArray(value)) {
      const kind = value.constructor;
      if (inside.length === 0 && !(value instanceof Map || value instanceof Set) && !codeOf(kind))
        throw new Error(`${way.join(' → ')} is a ${kind.name}: make it in the function that draws`);
      look(kind);
    }
    lookInto(inside);
  }

  function lookInto(found: [name: string, value: unknown][]): void {
    for (const [name, value] of found) {
      way.push(name);
      tell(name);
      look(value);
      way.pop();
    }
  }

  look(recipe);
  return hash.digest('hex').slice(0, 16);
}
