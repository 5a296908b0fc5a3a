import { say } from '../../../kits/event-sheet/cups/cup.ts';
import { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { moreGames } from '../../../kits/event-sheet/cups/screens/main-menu.ts';
import type { HoopsCup } from '../world.ts';
import { Puppet, standing } from './puppet.ts';

/** The end of the cup for a player who is out. */
export function gameOver(cup: HoopsCup): CupScreen {
  const screen = new CupScreen(cup, 'gameOver');
  const { state, functions, choices, sound, creatures } = cup;
  sound.stop();
  sound.play('lose');
  if (!cup.isOver) choices.endCup(false);
  cup.isOver = true;

  const actor = screen.layer('creature');
  creatures.load(state.myTeamID);
  actor.picture('monstershadow', 106, 332, 130, 24);
  const sad = { ...standing(), mood: 'sad', head: 14, lean: 4, nearArm: 4, farArm: 6 } as const;
  new Puppet(actor, state.myTeamID, false, 1.2).show(106, 330, 1, sad);

  screen.layer('strip').picture('panel', 484, 222, 540, 260);
  const layer = screen.layer('texts');
  screen.write(layer, 'titletext', 484, 146, 'SORRY, YOU LOST...', { scale: 0.7, most: 470 });
  screen.write(layer, 'bigtext', 484, 194, 'SCORE IN THIS CUP:', { scale: 0.8, most: 440 });
  screen.write(layer, 'titletext', 484, 246, functions.thsndSeparator(state.totalPointsInTheCup), { scale: 1.3 });
  const best = functions.thsndSeparator(choices.best());
  screen.write(layer, 'bigtext', 484, 304, () => `${say(cup, 'BEST SCORE:')} ${best}`, { scale: 0.8, most: 440 });
  const buttons = screen.layer('buttons');
  screen.enlarge(560, buttons);
  screen.button(1, [buttons, 50, 395], { picture: 'home', size: 62, edges: ['left', 'bottom'] }, () =>
    screen.goTo('mainMenu'),
  );
  screen.button(101, [buttons, 393, 404], { look: 'more', caption: 'MORE GAMES', edges: ['bottom'] }, () =>
    moreGames(cup),
  );
  const again = { picture: 'next', size: 78, edges: ['right', 'bottom'], isMain: true } as const;
  screen.button(2, [buttons, 746, 395], again, () => screen.goTo('teamPick'));
  choices.corner(screen);
  screen.back = () => screen.goTo('mainMenu');
  return screen;
}
