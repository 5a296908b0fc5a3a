import { statSync } from 'node:fs';
import { Session } from 'node:inspector';
import { fileURLToPath } from 'node:url';

// Finds the variables that a function can use from outside. JavaScript has no way to list them, but the debugger has.

/** Variables by name. */
export type Scope = Readonly<Record<string, unknown>>;

export interface Origin {
  /** Address of the function's file; empty for functions of the JavaScript engine. */
  file: string;
  /** From the innermost scope to the module's. */
  scopes: Scope[];
}

interface Inner {
  name: string;
  value?: { objectId?: string; value?: { scriptId: string } };
}

const files = new Map<string, string>();
const session = new Session();
/** Global variables through which the debugger returns what it has found. */
const bridge = globalThis as { asked?: unknown; found?: { description: string; object: Scope }[] };

/** Sends a command to this process's own debugger, which answers at once. */
function ask<T>(method: string, params: object = {}): T {
  let answer: T;
  session.post(method, params, (error, result) => {
    if (error) throw error;
    answer = result as T;
  });
  return answer!;
}

session.connect();
session.on('Debugger.scriptParsed', ({ params }) => files.set(params.scriptId, params.url));
ask('Debugger.enable');

/** Whether a function belongs to the JavaScript engine or a library, judging by its file. */
export const isForeign = (file: string) => !file.startsWith('file:') || file.includes('/node_modules/');

/** The project's own files that this process has loaded. */
export const ownFilesRead = (): string[] =>
  [...files.values()].filter((file) => !isForeign(file)).map((file) => fileURLToPath(file.replace(/\?.*/, '')));

/** Whether one of the loaded files has been written since: a picture may then come from either version. */
export const filesHaveChanged = (since: number): boolean =>
  ownFilesRead().some((path) => (statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? Infinity) > since);

export function originOf(asked: unknown): Origin {
  bridge.asked = asked;
  const objectGroup = 'origin';
  const { result } = ask<{ result: object }>('Runtime.evaluate', { expression: 'asked', objectGroup });
  const { internalProperties = [] } = ask<{ internalProperties?: Inner[] }>('Runtime.getProperties', {
    ...result,
    ownProperties: true,
  });
  const inner = (name: string) => internalProperties.find((property) => property.name === name)?.value;
  const file = files.get(inner('[[FunctionLocation]]')?.value?.scriptId ?? '') ?? '';
  const list = inner('[[Scopes]]')?.objectId;
  bridge.found = [];
  if (list)
    ask('Runtime.callFunctionOn', { objectId: list, functionDeclaration: 'function () { globalThis.found = this; }' });
  const scopes = Array.from(bridge.found)
    .filter(({ description }) => description !== 'Global')
    .map(({ object }) => object);
  ask('Runtime.releaseObjectGroup', { objectGroup });
  return { file, scopes };
}
