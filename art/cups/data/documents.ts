import { data, type Recipe } from '../../recipe.ts';
import { KIT_COLOURS } from '../kit-colours.ts';
import { CLUBS, type League } from './clubs.ts';
import { EUROPE, WORLD } from './countries.ts';
import { AFTER, BEFORE } from './headlines.ts';
import { kitsOf } from './kits.ts';
import { PEOPLE } from './people.ts';
import { ROUNDS, TEXTS, TROPHIES } from './texts.ts';

type Value = string | number;

/** A data file with a table, in the format that the games read: one list for each row. */
export function document(name: string, rows: readonly (readonly Value[])[]): Recipe {
  const columns = Math.max(...rows.map((row) => row.length));
  const cells = rows.map((row) => JSON.stringify(Array.from({ length: columns }, (_, i) => [row[i] ?? ''])));
  const text = `{"c2array":true,"size":[${rows.length},${columns},1],"data":[\n${cells.join(',\n')}\n]}\n`;
  return data(`${name}.json`, () => text);
}

const column = (name: string, cells: readonly Value[]) =>
  document(
    name,
    cells.map((cell) => [cell]),
  );

interface Club {
  code: string;
  nickname: string;
  town: string;
  rest: [strength: number, home: string, away: string];
}

const STRONGEST = 95;
const WEAKEST = 31;

function clubsOf(league: League): Club[] {
  const clubs = CLUBS[league].split(',').map((club) => club.trim().split(/\s+/));
  return clubs.map((words, row) => {
    const town = words.slice(0, -1).join(' ').toUpperCase();
    const strength = Math.round(STRONGEST - ((STRONGEST - WEAKEST) * row) / (clubs.length - 1));
    return {
      code: town.slice(0, 3),
      nickname: words.at(-1)!.toUpperCase(),
      town,
      rest: [strength, ...kitsOf(Object.keys(CLUBS).indexOf(league), row)],
    };
  });
}

const LEAGUES = Object.keys(CLUBS) as League[];

// The last column of each table of teams is the name in newspaper headlines.

/** Teams of a league by their abbreviations. American teams have the whole name of their town. */
const short = (league: League, name = `teams_${league}`) =>
  document(
    name,
    clubsOf(league).map(({ code, town, nickname, rest }) => [league === 'us' ? town : code, ...rest, nickname]),
  );
const byNickname = (league: League, name: string) =>
  document(
    name,
    clubsOf(league).map(({ nickname, rest }) => [
      (name === 'teams_fr' && RENAMED[nickname]) || nickname,
      ...rest,
      nickname,
    ]),
  );
/** French clubs that have another name in the penalty league. */
const RENAMED: Record<string, string> = { MICE: 'SOURIS', ROOSTERS: 'COCKERELS' };

const inFull = document(
  'teams',
  clubsOf('eng').map(({ nickname, town, rest }) => [`${town} ${nickname}`, ...rest, nickname]),
);
const europe = document(
  'teams_euro_2016',
  EUROPE.map(({ code, strength, home, away }) => [code, strength, home, away, '']),
);
const FOUR: Record<string, string> = { KOR: 'KORE', NZL: 'NZEA' };
const world = (isShort: boolean) =>
  document(
    'teams_world',
    WORLD.map(({ name, code, strength, home, away }) => [
      isShort ? code : (FOUR[code] ?? name.slice(0, 4)),
      strength,
      home,
      away,
      isShort ? code : name,
    ]),
  );

/** All data files of a football cup. They are stored next to its page. */
export function cupDocuments(game: 'cup' | 'league' | 'keeper'): Recipe[] {
  const teams = {
    keeper: [...LEAGUES.map((league) => short(league)), world(true)],
    cup: [
      ...LEAGUES.map((league) => short(league)),
      ...LEAGUES.map((league) => byNickname(league, `teams_${league}2`)),
      world(false),
    ],
    league: [...LEAGUES.map((league) => byNickname(league, `teams_${league}`)), world(false)],
  };
  return [
    inFull,
    europe,
    ...teams[game],
    ...Object.entries(PEOPLE).map(([league, names]) => column(league ? `surnames_${league}` : 'surnames', names)),
    column('headlines', BEFORE),
    column('headlinesaftermatch', AFTER),
    data(
      'phrases.json',
      () => `${JSON.stringify({ c2array: true, size: [ROUNDS.length, 1], data: ROUNDS.map((round) => [[round]]) })}\n`,
    ),
    column('trophy_room', [TROPHIES]),
    colourDocument,
    document(
      'gametext',
      TEXTS[game].map((row) => [0, 1, 2, 3].map((language) => row[language] ?? '')),
    ),
  ];
}

/** The colours of all kits, as red, green and blue in percent. */
export const colourDocument = document('teamcolours', KIT_COLOURS);
