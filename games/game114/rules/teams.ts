import { Table } from '../../../kits/event-sheet/documents/table.ts';

/** The 32 national teams, in the order of the teams files: name in English, name in German, short name. */
const SIDES: readonly (readonly [english: string, german: string, code: string])[] = [
  ['Argentina', 'Argentinien', 'ARG'],
  ['Australia', 'Australien', 'AUS'],
  ['Belgium', 'Belgien', 'BEL'],
  ['Brazil', 'Brasilien', 'BRA'],
  ['Colombia', 'Kolumbien', 'COL'],
  ['Costa Rica', 'Costa Rica', 'CRC'],
  ['Croatia', 'Kroatien', 'CRO'],
  ['Denmark', 'Daenemark', 'DEN'],
  ['Egypt', 'Aegypten', 'EGY'],
  ['England', 'England', 'ENG'],
  ['France', 'Frankreich', 'FRA'],
  ['Germany', 'Deutschland', 'GER'],
  ['Iceland', 'Island', 'ISL'],
  ['Iran', 'Iran', 'IRN'],
  ['Japan', 'Japan', 'JPN'],
  ['Mexico', 'Mexiko', 'MEX'],
  ['Morocco', 'Marokko', 'MAR'],
  ['Nigeria', 'Nigerien', 'NGA'],
  ['Panama', 'Panama', 'PAN'],
  ['Peru', 'Peru', 'PER'],
  ['Poland', 'Polen', 'POL'],
  ['Portugal', 'Portugal', 'POR'],
  ['Russia', 'Russland', 'RUS'],
  ['Saudi Arabia', 'Saudi Arabien', 'KSA'],
  ['Senegal', 'Senegal', 'SEN'],
  ['Serbia', 'Serbien', 'SRB'],
  ['Korea Republic', 'Republik Korea', 'KOR'],
  ['Spain', 'Spanien', 'ESP'],
  ['Sweden', 'Schweden', 'SWE'],
  ['Switzerland', 'Schweiz', 'SUI'],
  ['Tunisia', 'Tunesien', 'TUN'],
  ['Uruguay', 'Uruguay', 'URU'],
];
export const TEAM_COUNT = SIDES.length;

/** Names and short names that are different in the Turkish file. */
const TURKISH: Record<string, readonly [name: string, code: string]> = {
  CRC: ['Costa Rica', 'CRI'],
  CRO: ['Croatia', 'HRV'],
  DEN: ['Denmark', 'DNK'],
  GER: ['Germany', 'DEU'],
  POR: ['Portugal', 'PRT'],
  KSA: ['Saudi Arabia', 'SAU'],
  KOR: ['South Korea', 'KOR'],
  SUI: ['Switzerland', 'CHE'],
  URU: ['Uruguay', 'URY'],
};

/** The table of names and short names, as in the file of a language. */
export function teamsTable(language: 'en' | 'de' | 'tr'): Table {
  const table = new Table(TEAM_COUNT, 2, 1);
  SIDES.forEach(([english, german, code], row) => {
    const [name, letters] = (language === 'tr' && TURKISH[code]) || [language === 'de' ? german : english, code];
    table.set(name, row, 0);
    table.set(letters, row, 1);
  });
  return table;
}
