import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { curtain } from '../../../kits/event-sheet/controls/curtain.ts';
import { rectangle } from '../../../kits/event-sheet/geometry/outline.ts';
import { isChampion } from '../progress.ts';
import { playAround, type World } from '../world.ts';
import { addBand, addRays, addTitle, DARK, navButton, newLayout } from './between.ts';
import { confetti } from './confetti.ts';
import { write } from './lettering.ts';
import { moreGames } from './more-games.ts';
import { SCREENS } from './screen-numbers.ts';

const GOLD = 0xffd23c;
/** Seconds in which the total score counts up. */
const COUNTS = 1.1;
const WIDE = rectangle(-1, -0.5, 1, 0.5);

/** The screen at the end of a tournament, won or lost. */
export function gameOver(world: World) {
  const { globals, say, sound, qorvela, random } = world;
  const { screen, top, texts } = newLayout('gameOver');
  const won = isChampion(world);
  world.run.keepBest();
  playAround(world);
  qorvela.trackScreen(SCREENS.result, 'Game over');
  qorvela.trackEventTotalScore(globals.totalScore);
  addRays(top, 427, 111);
  addBand(screen, top, 227.8, 159.6);
  addTitle(
    screen,
    top,
    121,
    [
      [445.9, 36.1],
      [299.7, 144.3],
      [564.3, 119.6],
      [381.9, 76.8],
    ],
    random,
  );
  const hero = top.picture('hero', 718, 438, 260, 320, { originY: 1, frame: won ? 1 : 0 });
  spring(screen, hero, 0.6, 0.5);
  if (won) hero.does(new Sine(hero, 'y', { period: 0.7, magnitude: 5 }));
  const flag = top.picture('flag', 293, 330, 102, 102, { picture: 'flags', frame: globals.selectedTeam });
  spring(screen, flag, 0.5, 0.4);

  const frame = won ? 1 : 0;
  texts.picture('gameOverTitle', 426.4, 259.1, 502, 38, { opacity: 30, frame });
  let counted = 0;
  screen.time.value(
    0,
    1,
    COUNTS,
    (part) => {
      counted = part;
    },
    { delay: 0.4 },
  );
  const line = { align: 'left', most: 260 } as const;
  const total = () => Math.round(globals.totalScore * counted);
  const [ofTotal, ofBest] = [say('TOTAL SCORE: '), say('BEST SCORE: ')];
  write(texts, 346.1, 307.3, () => `${ofTotal}${total()}`, { ...line, scale: 0.42 }).tint = GOLD;
  write(texts, 347.1, 349.3, () => `${ofBest}${globals.bestScore}`, { ...line, scale: 0.3 });
  spring(screen, texts.picture('gameOverTitle', 426.4, 253.7, 502, 38, { frame }), 0.6, 0.4);
  const more = moreGames(world, screen, texts, 527, 433.1, 166.2, 70.1);
  const toMenu = () => leave(() => world.go('menu'));
  const on = navButton(world, screen, texts, 1, [327, 434.2], toMenu);
  screen.back = toMenu;
  if (!more.visible) {
    // Without the button for other games, this button is in the middle. It still reacts to taps at its usual place.
    on.place(427, 434.2);
    on.outline = WIDE;
  }

  if (won) {
    sound.play('win');
    const celebrate = () => {
      confetti(texts, random, 100 + 654 * random(), 330, 4);
      screen.wait(0.9, celebrate);
    };
    celebrate();
  }
  const leave = curtain(screen, { colour: DARK, opens: 0.25, closes: 0.2 });
  return screen;
}
