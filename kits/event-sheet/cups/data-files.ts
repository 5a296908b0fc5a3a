import type { Table } from '../documents/table.ts';
import type { Cup } from './cup.ts';
import type { CupState } from './rules/state.ts';

type TableName = { [Name in keyof CupState]: CupState[Name] extends Table ? Name : never }[keyof CupState];

/** Tables that are loaded from data files, by file name. Teams and people have a file for each league. */
const DOCUMENTS = {
  teamcolours: 'teamColoursArray',
  gametext: 'gameTextArray',
  trophy_room: 'trophyRoomArray',
} as const satisfies Record<string, TableName>;
const PAPERS = {
  phrases: 'phrasesArray',
  headlines: 'headlinesArray',
  headlinesaftermatch: 'afterMatchHeadlinesArray',
} as const satisfies Record<string, TableName>;

const TABLES = { teams: 'teamsArray', ...DOCUMENTS, ...PAPERS } as const;
/** Built-in documents. The cup uses them until its data files are loaded, or if these are missing. */
export type Known = Partial<Record<keyof typeof TABLES, object>>;

export function know(state: CupState, known: Known): void {
  for (const [file, document] of Object.entries(known))
    state[TABLES[file as keyof typeof TABLES]].load(JSON.stringify(document));
}

/** How many files a league has, and how many of them have arrived or failed. */
export interface Reading {
  all: number;
  arrived: number;
}

/** Loads the texts and the teams of the chosen league. If a file is missing, its table stays unchanged. */
export function readLeague({ state, choices, file }: Pick<Cup, 'state' | 'choices' | 'file'>): Reading {
  const documents = Object.entries({ ...DOCUMENTS, ...(choices.hasPapers === false ? {} : PAPERS) });
  const files = [
    ['teamsArray', choices.teams[state.leagueNum]],
    ['surnamesArray', choices.people[state.leagueNum]],
    ...documents.map(([name, table]) => [table, name] as const),
  ] as const;
  const wanted = files.filter(([, name]) => name);
  const reading = { all: wanted.length, arrived: 0 };
  for (const [table, name] of wanted)
    void file(`${name}.json`).then((text) => {
      if (text !== null) state[table].load(text);
      reading.arrived++;
    });
  return reading;
}
