import type { Table } from '../documents/table.ts';
import type { CupState } from './rules/state.ts';

export type TableName = { [Name in keyof CupState]: CupState[Name] extends Table ? Name : never }[keyof CupState];

/** The tables that data files fill, by the files' names. Teams and people have a file for each league. */
export const DOCUMENTS = {
  teamcolours: 'teamColoursArray',
  gametext: 'gameTextArray',
  trophy_room: 'trophyRoomArray',
} as const satisfies Record<string, TableName>;
export const PAPERS = {
  phrases: 'phrasesArray',
  headlines: 'headlinesArray',
  headlinesaftermatch: 'afterMatchHeadlinesArray',
} as const satisfies Record<string, TableName>;

const TABLES = { teams: 'teamsArray', ...DOCUMENTS, ...PAPERS } as const;
/** Documents that a cup knows before its files have come, or when they never do. */
export type Known = Partial<Record<keyof typeof TABLES, object>>;

export function know(state: CupState, known: Known): void {
  for (const [file, document] of Object.entries(known))
    state[TABLES[file as keyof typeof TABLES]].load(JSON.stringify(document));
}
