import type { Table } from '../../documents/table.ts';
import type { Rules } from './library.ts';

/**
 * Picks a random sentence, and replaces each sign in it, such as "*", with its name, in the order of `names`. "$"
 * becomes a random person.
 */
export function headline(
  { state, random }: Pick<Rules, 'state' | 'random'>,
  sentences: Table,
  names: readonly (readonly [sign: string, name: string])[],
): string {
  const any = (table: Table) => String(table.at(Math.floor(random() * table.width)) || '');
  const somebody = any(state.surnamesArray);
  return names.reduce((text, [sign, name]) => text.split(sign).join(sign === '$' ? somebody : name), any(sentences));
}
