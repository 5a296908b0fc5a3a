import { Rotate } from '../../../kits/event-sheet/behaviours/simple.ts';
import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { curtain } from '../../../kits/event-sheet/controls/curtain.ts';
import { BRACKET } from '../bracket.ts';
import { cupOf, prepareMatch } from '../progress.ts';
import { GROUP_MATCHES } from '../rules/tournament.ts';
import { playAround, type World } from '../world.ts';
import { addRays, DARK, navButton, newLayout } from './between.ts';
import { SCREENS } from './screen-numbers.ts';

const SMALL = 66.5;
const LARGE = 107.7;
/** Seconds until the first winner of the last round appears, and between one winner and the next. */
const STARTS = 0.5;
const EACH = 0.14;
const OUT = 0x5a6090;

/** The bracket. The winners of each round move on towards the cup. */
export function finals(world: World) {
  const { globals, run, sound } = world;
  const { screen, top, texts } = newLayout('finals');
  // A script of the page can open this screen directly. The groups are skipped then.
  if (!run.isOver) globals.match = Math.max(GROUP_MATCHES, globals.match);
  const cup = cupOf(world);
  prepareMatch(world);
  playAround(world);
  world.qorvela.trackScreen(SCREENS.table, 'Finals');
  addRays(top, 427, 180);
  top.picture('bracketBoard', 427, 240, 793, 461, { picture: 'finals', opacity: 50 });
  const mark = top.picture('bracketMark', 57.6, 441.9, 56.6, 56.2, { picture: 'gold' });
  mark.zoom = 2;
  mark.does(new Rotate(mark, 30));
  texts.picture('cup', 427, 174, 223.8, 134.4);
  navButton(world, screen, texts, 1, [427, 316.2, 120, 52], () => leave(() => world.go('versus')));

  const own = globals.selectedTeam;
  const last = globals.match - GROUP_MATCHES;
  BRACKET.forEach((places, stage) => {
    const size = stage === 3 ? LARGE : SMALL;
    places.forEach(([x, y], slot) => {
      const team = cup.stages[stage]?.[slot];
      const flag = texts.picture('flag', x, y, size, size, { picture: 'flags', frame: team ?? 0 });
      flag.visible = stage === 0;
      if (team === undefined) {
        flag.visible = false;
        return;
      }
      const next = cup.stages[stage + 1]?.[slot >> 1];
      const fades = () => {
        if (next !== undefined && next !== team) flag.tint = OUT;
      };
      const markIt = () => {
        if (team === own) mark.place(x, y);
      };
      // Earlier rounds are visible at once.
      if (stage < last) {
        flag.visible = true;
        if (stage < last - 1) fades();
        else screen.wait(STARTS + EACH * (slot >> 1), fades);
        markIt();
        return;
      }
      if (stage === 0) {
        markIt();
        return;
      }
      screen.wait(STARTS + EACH * slot, () => {
        flag.visible = true;
        spring(screen, flag, 2, 0.35);
        sound.play('tap', { volume: -6 });
        markIt();
      });
    });
  });
  screen.back = () => leave(() => world.go('menu'));
  const leave = curtain(screen, { colour: DARK, opens: 0.25, closes: 0.2 });
  return screen;
}
