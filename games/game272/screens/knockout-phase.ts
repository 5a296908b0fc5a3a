import { type Cup, teamName } from '../../../kits/event-sheet/cups/cup.ts';
import { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { isUpright, moveUpright } from '../../../kits/event-sheet/cups/parts/upright.ts';
import { numberAt } from '../../../kits/event-sheet/cups/rules/state.ts';
import { back } from '../../../platform/ease.ts';
import { openKnockout } from '../rules/knockout.ts';

const PLATE = { width: 184, height: 52 };
const GRID = { x: 112, y: 108, across: 192, down: 60 };

/** Four side by side, or two in a window held upright. */
function placeOf(team: number, isTall: boolean): [x: number, y: number] {
  if (isTall) return [400 + (team % 2 ? 96 : -96), 225 + 58 * (Math.floor(team / 2) - 3.5)];
  return [GRID.x + GRID.across * (team % 4), GRID.y + GRID.down * Math.floor(team / 4)];
}

/** The sixteen who have come through the groups; the draw follows. */
export function knockoutPhase(cup: Cup): CupScreen {
  const screen = new CupScreen(cup, 'knockoutPhase');
  const { state } = cup;
  openKnockout(state);
  screen.title('ROAD TO THE FINAL', 36);
  for (let place = 0; place < state.winnersArray.width; place++) {
    const team = numberAt(state.winnersArray, place);
    const layer = screen.layer(`team ${place}`);
    screen.enlarge(400, layer);
    const frame = team === state.myTeamID ? 1 : 0;
    const plate = layer.picture('teambutton', 0, 0, PLATE.width, PLATE.height, { frame });
    const shirt = screen.shirt(layer, () => team, 0, 0, 34);
    const name = screen.write(layer, 'bigtext', 0, 0, () => teamName(cup, team), {
      align: 'left',
      scale: 0.8,
      most: 116,
    });
    plate.does({
      follow() {
        const [x, y] = placeOf(place, isUpright(screen));
        Object.assign(plate, { x, y });
        Object.assign(shirt, { x: x - 64, y: y - 1 });
        Object.assign(name, { x: x - 42, y: y - 1 });
      },
    });
    // They come in one after the other.
    layer.y = 1000;
    screen.time.to(layer, { y: 0 }, 0.4, { delay: 0.04 * place, ease: back.out });
  }
  const middle = screen.layer('cup');
  moveUpright(screen, middle, 0, 430);
  const trophy = middle.picture('trophy', 400, 384, 104, 116);
  trophy.zoom = 0.4;
  screen.time.to(trophy, { zoom: 1 }, 0.5, { delay: 0.7, ease: back.out });
  const buttons = screen.layer('HUD');
  screen.enlarge(560, buttons);
  screen.button(1, [buttons, 100, 405], { caption: 'MAIN MENU', edges: ['left', 'bottom'] }, () =>
    screen.goTo('mainMenu'),
  );
  const next = { look: 'next', caption: 'NEXT', edges: ['right', 'bottom'], isMain: true, from: { y: 520 } } as const;
  screen.button(2, [buttons, 700, 405], next, () => screen.goTo('beforeMatch'));
  cup.choices.corner(screen);
  screen.back = () => screen.goTo('mainMenu');
  return screen;
}
