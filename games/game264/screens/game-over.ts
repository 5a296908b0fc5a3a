import { endCup, say } from '../../../kits/event-sheet/cups/cup.ts';
import { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { moreGames } from '../../../kits/event-sheet/cups/screens/main-menu.ts';
import type { HoopsCup } from '../world.ts';
import { dancer } from './dancer.ts';

/** The end of the cup for a player whose team is out. */
export function gameOver(cup: HoopsCup): CupScreen {
  const screen = new CupScreen(cup, 'gameOver');
  const { state, functions, choices, sound, creatures } = cup;
  sound.stop();
  sound.play('lose');
  endCup(cup, false);

  const strip = screen.layer('strip');
  strip.picture('panel', 400, 226, 560, 250);
  const layer = screen.layer('texts');
  creatures.load(state.myTeamID);
  dancer(layer, state.myTeamID, 208, 326, { size: 1.12 })(false);
  const write = (font: 'titletext' | 'bigtext', y: number, text: string | (() => string), scale: number) =>
    screen.write(layer, font, 462, y, text, { scale, most: 370 });
  write('titletext', 146, 'SORRY, YOU LOST...', 0.62);
  write('bigtext', 192, 'SCORE IN THIS CUP:', 0.8);
  write('titletext', 244, functions.thsndSeparator(state.totalPointsInTheCup), 1.3);
  const best = functions.thsndSeparator(choices.best());
  write('bigtext', 302, () => `${say(cup, 'BEST SCORE:')} ${best}`, 0.8);
  const buttons = screen.layer('buttons');
  screen.enlarge(580, strip, layer);
  screen.enlarge(560, buttons);
  screen.afterPlay(() => {
    screen.button(1, [buttons, 50, 395], { picture: 'home', size: 62, edges: ['left', 'bottom'] }, () =>
      screen.goTo('mainMenu'),
    );
    screen.button(101, [buttons, 393, 404], { look: 'more', caption: 'MORE GAMES', edges: ['bottom'] }, () =>
      moreGames(cup),
    );
    const again = { picture: 'next', size: 78, edges: ['right', 'bottom'], isMain: true } as const;
    screen.button(2, [buttons, 746, 395], again, () => screen.goTo('teamPick'));
  });
  choices.corner(screen);
  screen.back = () => screen.goTo('mainMenu');
  return screen;
}
