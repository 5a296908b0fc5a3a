import type { Cup } from '../cup.ts';
import { DOCUMENTS, PAPERS, type TableName } from '../data-files.ts';
import { CupScreen } from '../parts/cup-screen.ts';

/** Reads the chosen league's teams and the texts; what doesn't come stays as it was. */
export function first(cup: Cup): CupScreen {
  const screen = new CupScreen(cup, 'first');
  const { state, choices } = cup;
  const documents = Object.entries({ ...DOCUMENTS, ...(choices.hasPapers === false ? {} : PAPERS) });
  const files: readonly (readonly [TableName, string | undefined])[] = [
    ['teamsArray', choices.teams[state.leagueNum]],
    ['surnamesArray', choices.people[state.leagueNum]],
    ...documents.map(([file, table]) => [table, file] as const),
  ];
  const layer = screen.layer('loading');
  screen.write(layer, 'titletext', 400, 205, 'INITIALIZING TEAMS...', { scale: 0.62 });
  const wanted = files.filter(([, file]) => file);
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
