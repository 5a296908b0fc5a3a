import { Flash } from '../../../kits/event-sheet/behaviours/simple.ts';
import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import { showInterstitial, teamName } from '../../../kits/event-sheet/cups/cup.ts';
import { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { moveUpright } from '../../../kits/event-sheet/cups/parts/upright.ts';
import { visitGroup } from '../../../kits/event-sheet/cups/rules/group-visit.ts';
import { COLUMNS, numberAt } from '../../../kits/event-sheet/cups/rules/state.ts';
import type { HoopsCup } from '../world.ts';
import { logo } from './emblem.ts';
import { shortName } from './score-board.ts';

const TOP = 101;
const ROW = 43;
const PAIRS = [306, 350];
/** Headings of the columns, their x, and their meaning. */
const TITLES = [
  ['P', 402, 'P: POINTS'],
  ['W', 456, 'W: WINS'],
  ['L', 506, 'L: LOSES'],
  ['PD', 562, 'PD: PTS DIFF'],
] as const;
const GOLD = 0xffcc00;

/** The table of the player's group, and the matches of the next round or the results of the last one. */
export function beforeMatchGroups(cup: HoopsCup): CupScreen {
  const screen = new CupScreen(cup, 'beforeMatchGroups');
  const { state, functions, choices } = cup;
  const skips = state.SKIP_GROUPS === 'yes';
  if (skips) state.COMPETITION_ROUND = state.GROUP_PHASE_FINAL_ROUND;
  const { isFirst, isLast, pairs, results, table } = visitGroup(cup);
  screen.title('GROUP STAGE', 34);
  const strips = screen.layer('Table Base New');
  const logos = screen.layer('logos');
  const texts = screen.layer('teamButtonsLYR');
  const legend = screen.layer('legend');
  screen.enlarge(530, strips, logos, texts);
  screen.enlarge(540, legend);
  moveUpright(screen, legend, -450, 440);
  TITLES.forEach(([title, x, meaning], i) => {
    screen.write(texts, 'bigtext', x, 69, title, { scale: 0.66, tint: GOLD });
    screen.write(legend, 'bigtext', 628, 118 + 32 * i, meaning, { align: 'left', scale: 0.56, most: 160 });
  });
  for (let i = 0; i < 4; i++) {
    const y = TOP + ROW * i;
    const team = numberAt(table, i);
    const isMine = team === state.myTeamID;
    // The player's row has a darker gold below its transparent gold, which would look brown on violet.
    strips.picture('tablerow', 382, y, 460, 47, isMine ? { frame: 1, tint: 0xe8a860 } : {});
    if (isMine) {
      const own = strips.picture('tablerow', 382, y, 460, 47, { frame: 1 });
      own.opacity = 70;
      own.does(new Sine(own, 'opacity', { period: 0.7, magnitude: 30 }));
    }
    logo(screen, logos, () => team, 206, y - 1, 34);
    screen.write(texts, 'bigtext', 231, y - 1, () => teamName(cup, team), { align: 'left', scale: 0.82, most: 152 });
    const wins = numberAt(table, i, COLUMNS.VICTORIES);
    const difference = numberAt(table, i, COLUMNS.GOAL_DIFF);
    const values = [
      numberAt(table, i, COLUMNS.POINTS),
      wins,
      state.COMPETITION_ROUND - wins - numberAt(table, i, COLUMNS.DRAWS),
      difference > 0 ? `+${difference}` : difference,
    ];
    values.forEach((value, column) => {
      screen.write(texts, 'bigtext', TITLES[column]![1], y - 1, String(value), { scale: column ? 0.74 : 0.95 });
    });
    const rank = screen.write(texts, 'bigtext', 171, y - 1, String(i + 1), { scale: 0.9 });
    if (!isLast || state.qualifiedArray.rowOf(team) < 0) continue;
    rank.tint = GOLD;
    rank.does(new Flash(rank)).start(1.5);
  }
  screen.write(texts, 'bigtext', 400, 271, isFirst ? 'NEXT MATCHES:' : 'LATEST RESULTS:', { scale: 0.7, tint: GOLD });
  PAIRS.forEach((y, i) => {
    const sides = [pairs[2 * i]!, pairs[2 * i + 1]!] as const;
    strips.picture('pairrow', 400, y, 352, 45, { frame: sides.includes(state.myTeamID) ? 1 : 0 });
    sides.forEach((team, side) => {
      const out = side === 0 ? -1 : 1;
      logo(screen, logos, () => team, 400 + out * 148, y - 1, 30);
      screen.write(texts, 'bigtext', 400 + out * 84, y - 1, () => shortName(cup, team), { scale: 0.74, most: 92 });
    });
    screen.write(texts, 'bigtext', 400, y - 1, results[i] ?? 'vs', { scale: 0.82 });
  });

  const buttons = screen.layer('buttons');
  screen.enlarge(560, buttons);
  screen.button(1, [buttons, 50, 395], { picture: 'home', size: 62, edges: ['left', 'bottom'] }, () =>
    screen.goTo('mainMenu'),
  );
  const next = { picture: 'next', size: 78, edges: ['right', 'bottom'], isMain: true } as const;
  screen.button(2, [buttons, 746, 395], next, () => functions.goNext());
  choices.corner(screen);
  // Wait for the next step, because `goNext()` leaves the current screen, and this one isn't open yet.
  screen.wait(0, () => {
    if (state.appType === 'apple') cup.adverts.loadInterstitial();
    if (state.appType !== 'web') showInterstitial(cup);
    if (skips) functions.goNext();
  });
  screen.back = () => screen.goTo('mainMenu');
  return screen;
}
