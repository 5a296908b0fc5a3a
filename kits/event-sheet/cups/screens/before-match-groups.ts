/*
 * Shows the player's group as a table of four ranked teams, with two pairs below it. `visitGroup`
 * first brings the group up to date and returns the rows, pairs and results, and the rest of the
 * screen draws them. On the last visit, teams in `qualifiedArray` are marked, and the cup ends for
 * a player who isn't among them. NEXT hands over to `functions.goNext`, which also runs by itself
 * if the player skips the groups.
 */
import { Flash } from '../../behaviours/simple.ts';
import { type Cup, endCup, teamName } from '../cup.ts';
import { CupScreen } from '../parts/cup-screen.ts';
import { moveUpright } from '../parts/upright.ts';
import { visitGroup } from '../rules/group-visit.ts';
import { COLUMNS, numberAt } from '../rules/state.ts';
import type { TeamPickOptions } from './team-pick.ts';

const ROWS = [120, 174, 228, 282];
const PAIRS = [366, 413];
/** The x of each column of numbers. */
const COLUMN = { points: 434, wins: 481, losses: 524, difference: 567 };
const LEGEND = [
  ['P:', 'POINTS'],
  ['W:', 'WINS'],
  ['L:', 'LOSES'],
  ['GD:', 'GOAL DIFF'],
] as const;
const GOLD = 0xffcc00;

/** The player's group. Opening this screen adds the last round to the table, and prepares the next round. */
export const beforeMatchGroups =
  ({ emblem }: Pick<TeamPickOptions, 'emblem'> = {}) =>
  (cup: Cup): CupScreen => {
    const screen = new CupScreen(cup, 'beforeMatchGroups');
    const { state, functions, choices } = cup;
    const skips = state.SKIP_GROUPS === 'yes';
    // Comes before `visitGroup`, so that the call already finds the round at the end of the
    // groups.
    if (skips) state.COMPETITION_ROUND = state.GROUP_PHASE_FINAL_ROUND;
    else if (choices.hasSdk) cup.qorvela.trackScreen(0, 'GROUP TABLE');

    // The `rows` are in order of rank, so the first one is the leader of the group.
    const { isFirst, isLast, pairs: shown, results, table: rows } = visitGroup(cup);
    // Count the cup as lost now, because a player who is out can leave by any button.
    if (isLast && state.qualifiedArray.rowOf(state.myTeamID) < 0) endCup(cup, false);

    screen.title('GROUP STAGE', 36);
    const strips = screen.layer('Table Base New');
    const shirts = screen.layer('shirts');
    const texts = screen.layer('teamButtonsLYR');
    screen.enlarge(470, strips, shirts, texts);
    // A game can pass `emblem` to draw its own sign for a team. Without it the team's shirt is
    // drawn, and the last argument with group and index goes to either of them.
    const put = emblem ?? ((on, ...shirt) => void on.shirt(...shirt));
    for (const [text, x] of [
      ['P', COLUMN.points],
      ['W', COLUMN.wins],
      ['L', COLUMN.losses],
      ['GD', COLUMN.difference],
    ] as const)
      screen.write(texts, 'bigtext', x, 84, text, { scale: 0.72, tint: GOLD });
    ROWS.forEach((y, i) => {
      const team = numberAt(rows, i);
      const wins = numberAt(rows, i, COLUMNS.VICTORIES);
      const difference = numberAt(rows, i, COLUMNS.GOAL_DIFF);
      strips.picture('tablerow', 400, y, 408, 57, { frame: team === state.myTeamID ? 1 : 0 });
      put(screen, shirts, () => team, 236, y, 40, { group: 'table', index: i });
      screen.write(texts, 'bigtext', 266, y, () => teamName(cup, team), { align: 'left', most: 142 });
      // Losses have no column here, so they are what remains of the matches played: after 3 rounds
      // with 1 win and 1 draw, 3 - 1 - 1 = 1. This needs `COMPETITION_ROUND` to equal the matches
      // of each team in the table. A positive goal difference gets a plus sign, as 2 becomes `+2`.
      const numbers = [
        [COLUMN.points, numberAt(rows, i, COLUMNS.POINTS), 1.05],
        [COLUMN.wins, wins, 0.8],
        [COLUMN.losses, state.COMPETITION_ROUND - wins - numberAt(rows, i, COLUMNS.DRAWS), 0.8],
        [COLUMN.difference, difference > 0 ? `+${difference}` : difference, 0.8],
      ] as const;
      for (const [x, value, scale] of numbers) screen.write(texts, 'bigtext', x, y, String(value), { scale });
      const rank = screen.write(texts, 'bigtext', 180, y, String(i + 1), { scale: 1.1 });
      // Before the last visit it isn't decided who goes through, so the list of qualified teams is
      // looked at only then. Teams in it get a golden, flashing rank.
      if (!isLast || state.qualifiedArray.rowOf(team) < 0) return;
      rank.tint = GOLD;
      rank.does(new Flash(rank)).start(1.5);
    });
    const legend = screen.layer('legend');
    screen.enlarge(540, legend);
    moveUpright(screen, legend, -460, 560);
    LEGEND.forEach(([letter, meaning], i) => {
      const y = 129 + 36 * i;
      screen.write(legend, 'bigtext', 662, y, letter, { align: 'right', scale: 0.62, tint: GOLD });
      screen.write(legend, 'bigtext', 670, y, meaning, { align: 'left', scale: 0.62, most: 130 });
    });
    screen.write(texts, 'bigtext', 400, 328, isFirst ? 'NEXT MATCHES:' : 'LATEST RESULTS:', {
      scale: 0.74,
      tint: GOLD,
    });
    PAIRS.forEach((y, i) => {
      // `shown` is a flat list with the two teams of a pair side by side: pair 0 uses entries 0
      // and 1, pair 1 uses 2 and 3. It must hold four teams, since the `!` hides a gap from the
      // type check.
      const sides = [shown[2 * i]!, shown[2 * i + 1]!] as const;
      strips.picture('pairrow', 400, y, 352, 45, { frame: sides.includes(state.myTeamID) ? 1 : 0 });
      sides.forEach((team, side) => {
        // Mirrors the pair around x 400: the shirts are at 250 and 550, the names at 318 and 482.
        const out = side === 0 ? -1 : 1;
        put(screen, shirts, () => team, 400 + out * 150, y, 28, { group: 'all_pairs', index: 2 * i + side });
        screen.write(texts, 'bigtext', 400 + out * 82, y, () => teamName(cup, team), { scale: 0.7, most: 100 });
      });
      // A pair without a result shows `vs.` instead of a score.
      screen.write(texts, 'bigtext', 400, y, results[i] ?? 'vs.', { scale: 0.86 });
    });

    const buttons = screen.layer('two buttons');
    screen.enlarge(560, buttons);
    const menu = { caption: 'MAIN MENU', edges: ['left', 'bottom'], from: { y: 520 } } as const;
    // After a match this button appears late. Otherwise players who still tap as in the match could leave the cup.
    screen.wait(isFirst ? 0 : 1, () => screen.button(1, [buttons, 100, 405], menu, () => screen.goTo('mainMenu')));
    // Unlike the menu button, this one is there at once, so the player can go on without the
    // delay.
    screen.button(
      2,
      [buttons, 700, 405],
      { look: 'next', caption: 'NEXT', edges: ['right', 'bottom'], isMain: true },
      () => functions.goNext(),
    );
    choices.corner(screen);
    screen.back = () => screen.goTo('mainMenu');
    // Wait for the next step, because `goNext` leaves the current screen, and this one isn't open yet.
    if (skips) screen.wait(0, () => functions.goNext());
    return screen;
  };
