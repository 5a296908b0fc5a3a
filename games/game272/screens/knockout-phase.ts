import { type Cup, teamName } from '../../../kits/event-sheet/cups/cup.ts';
import { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { numberAt } from '../../../kits/event-sheet/cups/rules/state.ts';
import { back } from '../../../platform/ease.ts';
import { openKnockout } from '../rules/knockout.ts';

const PLATE = { width: 184, height: 52 };
const GRID = { x: 112, y: 108, across: 192, down: 60 };

/** The sixteen who have come through the groups; the draw follows. */
export function knockoutPhase(cup: Cup): CupScreen {
  const screen = new CupScreen(cup, 'knockoutPhase');
  const { state } = cup;
  openKnockout(state);
  screen.title('ROAD TO THE FINAL', 36);
  for (let place = 0; place < state.winnersArray.width; place++) {
    const team = numberAt(state.winnersArray, place);
    const layer = screen.layer(`team ${place}`);
    const x = GRID.x + GRID.across * (place % 4);
    const y = GRID.y + GRID.down * Math.floor(place / 4);
    const frame = team === state.myTeamID ? 1 : 0;
    layer.picture('teambutton', x, y, PLATE.width, PLATE.height, { frame });
    screen.shirt(layer, () => team, x - 64, y - 1, 34);
    screen.write(layer, 'bigtext', x - 42, y - 1, () => teamName(cup, team), { align: 'left', scale: 0.8, most: 116 });
    // They come in one after the other.
    layer.y = 480;
    screen.time.to(layer, { y: 0 }, 0.4, { delay: 0.04 * place, ease: back.out });
  }
  const trophy = screen.layer('cup').picture('trophy', 400, 384, 104, 116);
  trophy.zoom = 0.4;
  screen.time.to(trophy, { zoom: 1 }, 0.5, { delay: 0.7, ease: back.out });
  const buttons = screen.layer('HUD');
  screen.button(1, [buttons, 100, 405], { caption: 'MAIN MENU', edges: ['left', 'bottom'] }, () =>
    screen.goTo('mainMenu'),
  );
  const next = { look: 'next', caption: 'NEXT', edges: ['right', 'bottom'], isMain: true, from: { y: 520 } } as const;
  screen.button(2, [buttons, 700, 405], next, () => screen.goTo('beforeMatch'));
  cup.choices.corner(screen);
  screen.back = () => screen.goTo('mainMenu');
  return screen;
}
