import type { Desk } from '../desk.ts';
import type { MovieClipExt } from '../movie-clip-ext.ts';
import type { ToolRecord } from '../setup.ts';
import { ToolActions } from '../tool-actions.ts';

/** A tool of the current level. */
export interface Tool {
  readonly element: MovieClipExt;
  readonly record: ToolRecord;
  /** Numbers of the steps in which the player uses this tool. */
  readonly steps: readonly number[];
  /** Names of the elements that the tool changes. Some kinds of tools have one name for each step. */
  readonly targets: readonly string[];
  readonly labels: readonly string[];
  readonly initActions: ToolActions | null;
  readonly endActions: ToolActions | null;
}

/** Work that begins when the player uses a tool, and continues over many frames. */
export interface Work {
  /** Whether other tools can't be used during this work. */
  readonly blocks: boolean;
  press?(): void;
  release?(): void;
  update(milliseconds: number): void;
  destroy?(): void;
}

const listOf = (value: string | string[] | undefined) => (typeof value === 'string' ? [value] : (value ?? []));

/**
 * Returns the tools of a level. By default, "tool1" has the first step, and the others follow in the order of the
 * level's list.
 */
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
