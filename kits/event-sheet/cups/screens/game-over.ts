import type { Cup } from '../cup.ts';
import { CupScreen } from '../parts/cup-screen.ts';
import { moreGames } from './main-menu.ts';

/** The end of the cup for a player who is out. */
export function gameOver(cup: Cup): CupScreen {
  const screen = new CupScreen(cup, 'gameOver');
  const { state, functions, choices, sound } = cup;
  sound.stop();
  sound.play('lose');
  if (!cup.isOver) choices.endCup(false);
  cup.isOver = true;
  const strip = screen.layer('strip');
  strip.picture('panel', 400, 226, 560, 250);
  const layer = screen.layer('texts');
  screen.write(layer, 'titletext', 400, 152, 'SORRY, YOU LOST...', { scale: 0.72, most: 480 });
  screen.shirt(layer, () => state.myTeamID, 218, 246, 96);
  for (const [label, value, y] of [
    ['TOTAL SCORE:', state.totalPointsInTheCup, 220],
    ['BEST SCORE:', Math.max(choices.best(), state.totalPointsInTheCup), 266],
  ] as const) {
    screen.write(layer, 'bigtext', 490, y, label, { align: 'right', scale: 1 });
    screen.write(layer, 'bigtext', 512, y, functions.thsndSeparator(value), {
      align: 'left',
      scale: 1.2,
      tint: 0xffd23c,
    });
  }
  const buttons = screen.layer('buttons');
  screen.enlarge(580, strip, layer);
  screen.enlarge(560, buttons);
  screen.button(1, [buttons, 100, 405], { caption: 'MAIN MENU', edges: ['left', 'bottom'] }, () =>
    screen.goTo('mainMenu'),
  );
  screen.button(
    101,
    [buttons, 400, 405],
    { look: 'more', caption: 'MORE GAMES', edges: ['bottom'], from: { y: 510 } },
    () => moreGames(cup),
  );
  screen.button(
    2,
    [buttons, 700, 405],
    { look: 'next', caption: 'NEXT', edges: ['right', 'bottom'], isMain: true },
    () => screen.goTo('teamPick'),
  );
  choices.corner(screen);
  screen.back = () => screen.goTo('mainMenu');
  return screen;
}
