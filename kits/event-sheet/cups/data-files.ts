import type { Table } from '../documents/table.ts';
import type { Cup } from './cup.ts';
import type { CupState } from './rules/state.ts';

type TableName = { [Name in keyof CupState]: CupState[Name] extends Table ? Name : never }[keyof CupState];

/** The tables that data files fill, by the files' names. Teams and people have a file for each league. */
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
/** Documents that a cup knows before its files have come, or when they never do. */
export type Known = Partial<Record<keyof typeof TABLES, object>>;

export function know(state: CupState, known: Known): void {
  for (const [file, document] of Object.entries(known))
    state[TABLES[file as keyof typeof TABLES]].load(JSON.stringify(document));
}

/** How many files a league has, and how many of them have come or never will. */
export interface Reading {
  all: number;
  arrived: number;
}

/** Reads the chosen league's teams and the texts; what doesn't come stays as it was. */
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
