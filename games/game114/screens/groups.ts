import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { curtain } from '../../../kits/event-sheet/controls/curtain.ts';
import { cupOf, prepareMatch } from '../progress.ts';
import { fixtures, GROUP_MATCHES, groupOf, standings } from '../rules/tournament.ts';
import { playAround, type World } from '../world.ts';
import { addRays, DARK, navButton, newLayout } from './between.ts';
import { write } from './lettering.ts';
import { SCREENS } from './screen-numbers.ts';

const TABLE = { x: 232, y: 148, high: 55 };
/** Distances of wins, losses, goals and points from the middle of a row, and the y of their headings. */
const COLUMNS = [-22, 18, 82, 154] as const;
const TITLES = 104;
const RESULTS = { x: 645, y: 122, high: 40 };
/** Number of teams in each group that reach the bracket. */
const THROUGH = 2;
const OWN = 0xffd23c;
const HEAD = 0xc9d2ff;

/** The table of the player's group, and its matches beside it. */
export function groups(world: World) {
  const { globals } = world;
  const { screen, top, texts } = newLayout('groups');
  const cup = cupOf(world);
  prepareMatch(world);
  playAround(world);
  world.qorvela.trackScreen(SCREENS.table, 'Groups');
  const own = globals.selectedTeam;
  const group = groupOf(cup, own);
  addRays(top, 427, 240);

  top.picture('bottomgroups', 232, 228, 440, 330);
  texts.picture('grups', 232, 62, 300, 60, { frame: group });
  const titles = world.say('W,L,GOALS,PTS').split(',');
  COLUMNS.forEach((x, i) => {
    write(texts, TABLE.x + x, TITLES, () => titles[i] ?? '', { scale: 0.25, most: 68 }).tint = HEAD;
  });
  standings(cup, group).forEach(({ team, won, lost, scored, taken }, row) => {
    const y = TABLE.y + TABLE.high * row;
    const line = top.picture('uiscoreback', TABLE.x, y, 380, 50, { frame: team === own ? 1 : 0 });
    line.visible = team === own || row % 2 === 1;
    const flag = texts.picture('flag', TABLE.x - 160, y, 50, 50, { picture: 'flags', frame: team });
    spring(screen, flag, 0.5, 0.3, 0.08 * row);
    const cell = (x: number, text: string, scale = 0.3, tint = 0xffffff) => {
      write(texts, TABLE.x + x, y, () => text, { scale }).tint = tint;
    };
    cell(-96, world.teams.codeOf(team), 0.34);
    cell(COLUMNS[0], String(won), 0.3, 0xa8f07a);
    cell(COLUMNS[1], String(lost), 0.3, 0xffa08a);
    cell(COLUMNS[2], `${scored}:${taken}`);
    cell(COLUMNS[3], String(3 * won), 0.38, row < THROUGH ? OWN : 0xffffff);
  });

  top.picture('hudteam', RESULTS.x, 228, 300, 330);
  texts.picture('lastResults', RESULTS.x, 62, 270, 36);
  fixtures(cup, group).forEach(({ sides, goals }, row) => {
    const y = RESULTS.y + RESULTS.high * row;
    const isNext = !goals && sides.includes(own) && sides.includes(globals.opponent);
    sides.forEach((team, i) => {
      const side = i === 0 ? -1 : 1;
      texts.picture('flag', RESULTS.x + side * 102, y, 34, 34, { picture: 'flags', frame: team });
      write(texts, RESULTS.x + side * 56, y, () => world.teams.codeOf(team), { scale: 0.25 });
    });
    const score = write(texts, RESULTS.x, y, () => (goals ? goals.join(':') : '-'), { scale: 0.3 });
    score.tint = isNext ? OWN : 0xffffff;
  });

  const next = () => (globals.match < GROUP_MATCHES ? 'versus' : world.run.isOver ? 'gameOver' : 'finals');
  // If the player's team is out, both buttons lead to the score.
  const back = () => (world.run.isOver ? 'gameOver' : 'menu');
  navButton(world, screen, texts, 0, [95.5, 433.7], () => leave(() => world.go(back())));
  navButton(world, screen, texts, 1, [759, 435], () => leave(() => world.go(next())));
  const leave = curtain(screen, { colour: DARK, opens: 0.25, closes: 0.2 });
  return screen;
}
