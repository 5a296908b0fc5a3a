import type { Desk } from '../desk.ts';
import type { MovieClipExt } from '../movie-clip-ext.ts';
import type { ToolRecord } from '../setup.ts';
import { ToolActions } from '../tool-actions.ts';

/** A tool of the level that is shown. */
export interface Tool {
  readonly element: MovieClipExt;
  readonly record: ToolRecord;
  /** The steps at which it is its turn. */
  readonly steps: readonly number[];
  /** Names of what it works on; some kinds have one for each step. */
  readonly targets: readonly string[];
  readonly labels: readonly string[];
  readonly initActions: ToolActions | null;
  readonly endActions: ToolActions | null;
}

/** What works over many frames once a tool was used. */
export interface Work {
  /** No other tool can be used meanwhile. */
  readonly blocks: boolean;
  press?(): void;
  release?(): void;
  update(milliseconds: number): void;
  destroy?(): void;
}

const listOf = (value: string | string[] | undefined) => (typeof value === 'string' ? [value] : (value ?? []));

/** "tool1" comes first, the others follow in the order of the level's list. */
export function collectTools(desk: Desk): Tool[] {
  const elements = desk.getElementsByNamePrefix('tool').filter(({ name }) => !name.includes('_shaddow'));
  let step = 2;
  return elements.map((element) => {
    const record = desk.setup.tools?.[element.name];
    if (!record) throw new Error(`the tool "${element.name}" has no entry in the setup`);
    const isFirst = element.name === 'tool1' && !record.sequenceIndex;
    record.sequenceIndex ??= [isFirst ? 1 : step];
    if (!isFirst) step++;
    const actions = (lines: string[] | undefined) => (lines ? new ToolActions(desk, lines) : null);
    return {
      element,
      record,
      steps: record.sequenceIndex,
      targets: listOf(record.target),
      labels: listOf(record.label),
      initActions: actions(record.initActions),
      endActions: actions(record.endActions),
    };
  });
}
