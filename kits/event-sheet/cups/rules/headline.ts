import type { Table } from '../../documents/table.ts';
import type { Rules } from './library.ts';

/** A sentence of the papers: `names` tells what stands for each sign in it, in their order; $ is somebody of the league. */
export function headline(
  { state, random }: Pick<Rules, 'state' | 'random'>,
  sentences: Table,
  names: readonly (readonly [sign: string, name: string])[],
): string {
  const any = (table: Table) => String(table.at(Math.floor(random() * table.width)) || '');
  const somebody = any(state.surnamesArray);
  return names.reduce((text, [sign, name]) => text.split(sign).join(sign === '$' ? somebody : name), any(sentences));
}
