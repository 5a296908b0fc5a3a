/*
 * Ends the cup as lost and shows the total score beside the best one. Sound and `endCup` come
 * first, then the panel and texts are laid out. The three buttons are made only in the `afterPlay`
 * callback, each moving on to another screen or to `moreGames`.
 */
import { type Cup, endCup, say } from '../cup.ts';
import { CupScreen } from '../parts/cup-screen.ts';
import { teamHero } from '../parts/team-hero.ts';
import { moreGames } from './main-menu.ts';

/** The end of the cup for a player who is out. */
export function gameOver(cup: Cup): CupScreen {
  const screen = new CupScreen(cup, 'gameOver');
  const { state, functions, choices, sound } = cup;
  sound.stop();
  sound.play('lose');
  endCup(cup, false);
  const strip = screen.layer('strip');
  strip.picture('panel', 400, 226, 560, 250);
  const layer = screen.layer('texts');
  screen.write(layer, 'titletext', 452, 146, 'SORRY, YOU LOST...', { scale: 0.62, most: 380 });
  teamHero(screen, layer, false, 212, 334);
  const { totalPointsInTheCup: total } = state;
  screen.write(layer, 'bigtext', 452, 192, 'TOTAL SCORE:', { scale: 0.8 });
  screen.write(layer, 'titletext', 452, 244, functions.thsndSeparator(total), { scale: 1.3, most: 340 });
  // The larger number wins, so the best score is never below the total shown above it: a stored
  // 900 and a total of 1200 give 1200. It is worked out once, while the caption next to it goes
  // through `say` inside a function.
  const best = functions.thsndSeparator(Math.max(choices.best(), total));
  screen.write(layer, 'bigtext', 452, 302, () => `${say(cup, 'BEST SCORE:')} ${best}`, { scale: 0.8, most: 340 });
  const buttons = screen.layer('buttons');
  screen.enlarge(580, strip, layer);
  screen.enlarge(560, buttons);
  screen.afterPlay(() => {
    const from = { y: 520 };
    const menu = { caption: 'MAIN MENU', edges: ['left', 'bottom'], from } as const;
    const more = { look: 'more', caption: 'MORE GAMES', edges: ['bottom'], from } as const;
    const next = { look: 'next', caption: 'NEXT', edges: ['right', 'bottom'], from, isMain: true } as const;
    screen.button(1, [buttons, 100, 405], menu, () => screen.goTo('mainMenu'));
    screen.button(101, [buttons, 400, 405], more, () => moreGames(cup));
    screen.button(2, [buttons, 700, 405], next, () => screen.goTo('teamPick'));
  });
  choices.corner(screen);
  // Set outside `afterPlay`, so going back doesn't depend on the buttons being there.
  screen.back = () => screen.goTo('mainMenu');
  return screen;
}
