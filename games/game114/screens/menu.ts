import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { Anchor } from '../../../kits/event-sheet/behaviours/window.ts';
import { asButton } from '../../../kits/event-sheet/controls/button.ts';
import { curtain } from '../../../kits/event-sheet/controls/curtain.ts';
import keeperMoves from '../assets/tables/keeper-moves.json';
import strikerMoves from '../assets/tables/striker-moves.json';
import type { Puppet } from '../puppet/data.ts';
import { PuppetThing } from '../puppet/puppet-thing.ts';
import { KITS } from '../rules/kits.ts';
import { GROUP_MATCHES } from '../rules/tournament.ts';
import { playAround, type World } from '../world.ts';
import { addRays, addTitle, DARK, navButton, newLayout } from './between.ts';
import { write } from './lettering.ts';
import { moreGames } from './more-games.ts';
import { SCREENS } from './screen-numbers.ts';
import { soundButton } from './sound-button.ts';

/** Title, best score, and the buttons that continue a tournament or begin a new one. */
export function menu(world: World) {
  const { globals, run, say, sound } = world;
  const { screen, top, texts } = newLayout('menu');
  world.qorvela.trackScreen(SCREENS.menu, 'Menu');
  playAround(world);
  addRays(top, 427, 150);
  addTitle(
    screen,
    top,
    140,
    [
      [443, 52],
      [290, 163],
      [576, 140],
      [372, 92],
    ],
    world.random,
  );

  run.look();
  const { goesOn } = run;
  const striker = new PuppetThing('striker', strikerMoves as unknown as Puppet, 'run', 176, 400);
  striker.dress(KITS[globals.selectedTeam] ?? []);
  const keeper = new PuppetThing('keeper', keeperMoves as unknown as Puppet, 'idle', 700, 396);
  striker.zoom = 1.75;
  keeper.zoom = 2.3;
  // The running striker is drawn beside his position, so his shadow has to be there, too.
  top.picture('shadowball', striker.x - 70, striker.y + 4, 150, 30);
  top.picture('shadowball', keeper.x, keeper.y + 4, 160, 32);
  top.add(striker);
  top.add(keeper);

  const on = () => {
    // The player may have begun a tournament in another window.
    run.look();
    const next = globals.match < GROUP_MATCHES ? 'groups' : 'finals';
    leave(() => world.go(run.goesOn ? next : 'teams'));
  };
  const play = navButton(world, screen, texts, 1, [427, 330, 224, 98], on);
  spring(screen, play, 0.7, 0.4);
  if (goesOn) {
    // The flag shows the team of the unfinished tournament. The smaller button begins a new one.
    texts.picture('flag', 268, 328, 76, 76, { picture: 'flags', frame: globals.selectedTeam });
    const again = texts.picture('again', 580, 329, 64, 68);
    asButton(screen, again, () => leave(() => world.go('teams')), { click: () => sound.play('click') });
  }
  const [label, none] = [say('BEST: '), say('BEST: 0')];
  const best = () => (globals.bestScore > 0 ? `${label}${globals.bestScore}` : none);
  write(texts, 427, 412, best, { scale: 0.36 });

  const corner = soundButton(world, screen, texts, 46, 46, 60);
  corner.does(new Anchor(screen, corner, ['left', 'top']));
  const more = moreGames(world, screen, texts, 767, 41, 142, 60);
  more.does(new Anchor(screen, more, ['right', 'top']));
  screen.back = () => world.exit();
  const leave = curtain(screen, { colour: DARK, opens: 0.25, closes: 0.2 });
  return screen;
}
