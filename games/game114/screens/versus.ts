import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { curtain } from '../../../kits/event-sheet/controls/curtain.ts';
import { back } from '../../../platform/ease.ts';
import { prepareMatch } from '../progress.ts';
import { GROUP_MATCHES } from '../rules/tournament.ts';
import { playAround, type World } from '../world.ts';
import { addBand, addRays, addTitle, DARK, navButton, newLayout } from './between.ts';
import { write } from './lettering.ts';
import { SCREENS } from './screen-numbers.ts';

/** Shows the two teams before a match. */
export function versus(world: World) {
  const { globals } = world;
  const { screen, top, texts } = newLayout('versus');
  prepareMatch(world);
  playAround(world);
  world.qorvela.trackScreen(SCREENS.intro, 'Versus');
  // In the bracket stage this button leads to the menu, because the bracket's screen has no button back.
  const before = globals.match < GROUP_MATCHES ? 'groups' : 'menu';
  navButton(world, screen, top, 1, [759, 435], () => leave(() => world.go('game')));
  navButton(world, screen, top, 0, [95.5, 433.7], () => leave(() => world.go(before)));
  addRays(top, 427, 120);
  addBand(screen, top, 248.8, 122);
  addTitle(
    screen,
    top,
    130,
    [
      [443, 45],
      [301, 153],
      [565, 130],
      [382, 87],
    ],
    world.random,
  );

  spring(screen, texts.picture('vsBadge', 427, 306, 90, 90, { picture: 'vs' }), 2.2, 0.4, 0.25);
  for (const [slot, x] of [
    [1, 782],
    [0, 72],
  ] as const) {
    const team = () => (slot === 0 ? globals.selectedTeam : globals.opponent);
    const flag = texts.picture('flag', x, 308, 102, 102, { picture: 'flags', frame: team() });
    // Both flags slide in from the sides.
    flag.place(x + (slot ? 240 : -240), 308);
    screen.time.to(flag, { x }, 0.4, { ease: back.out });
    flag.follows(() => {
      flag.frame = team();
    });
    const look = slot === 0 ? ({ align: 'left' } as const) : ({ align: 'right' } as const);
    write(texts, slot === 0 ? 134 : 718, 309, () => world.teams.codeOf(team()), { scale: 0.62, ...look });
  }
  const leave = curtain(screen, { colour: DARK, opens: 0.25, closes: 0.2 });
  return screen;
}
