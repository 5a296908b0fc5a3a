import type { Table } from '../../documents/table.ts';
import type { Cup } from '../cup.ts';
import { CupScreen } from '../parts/cup-screen.ts';
import type { CupState } from '../rules/state.ts';

type Tables = { [Name in keyof CupState]: CupState[Name] extends Table ? Name : never }[keyof CupState];

/** Reads the chosen league's teams and the texts; what doesn't come stays as it was. */
export function first(cup: Cup): CupScreen {
  const screen = new CupScreen(cup, 'first');
  const { state, choices } = cup;
  const files: Partial<Record<Tables, string | undefined>> = {
    teamsArray: choices.teams[state.leagueNum],
    surnamesArray: choices.people[state.leagueNum],
    ...DOCUMENTS,
    ...(choices.hasPapers === false ? {} : PAPERS),
  };
  const layer = screen.layer('loading');
  screen.write(layer, 'titletext', 400, 205, 'INITIALIZING TEAMS...', { scale: 0.62 });
  const named = Object.entries(files) as [Tables, string | undefined][];
  const wanted = named.filter(([, file]) => file);
  let arrived = 0;
  for (const [name, file] of wanted)
    void cup.file(`${file}.json`).then((text) => {
      if (text !== null) state[name].load(text);
      arrived++;
    });
  const dots = wanted.map((_, i) => layer.picture('dot', 400 + (i - (wanted.length - 1) / 2) * 24, 256, 16, 16));
  screen.rule(() => {
    dots.forEach((dot, i) => {
      dot.frame = i < arrived ? 1 : 0;
    });
    if (arrived === wanted.length && screen.once.now('loaded')) screen.goTo('mainMenu');
  });
  return screen;
}

const PAPERS = {
  phrasesArray: 'phrases',
  headlinesArray: 'headlines',
  afterMatchHeadlinesArray: 'headlinesaftermatch',
} as const;
const DOCUMENTS = {
  teamColoursArray: 'teamcolours',
  gameTextArray: 'gametext',
  trophyRoomArray: 'trophy_room',
} as const;
