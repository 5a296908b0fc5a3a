import { curtain } from '../../../kits/event-sheet/controls/curtain.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { ONLINE_CHOICES, ONLINE_MENU, SEARCHES, STAND_INS } from '../rules/modes.ts';
import type { World } from '../world.ts';
import { keepAt, pixelButton, soundButton, upperLeft, upperRight } from './buttons.ts';
import { choices } from './choices.ts';
import { DARK } from './main-menu.ts';
import { piece, Words } from './pieces.ts';
import { stage } from './stage.ts';

/** Seconds until a search for any opponent ends, and a computer plays instead. */
const ALONE = 30;

/** The menu for online matches. A search runs while `game_state` is one of `SEARCHES`. */
export function onlineMenu(world: World): GameScreen {
  const { globals, online, canMeet } = world;
  const { screen } = stage(world, 'meadow');
  const layer = screen.layer('online');
  piece(layer, 'title', 175, 33);
  soundButton(screen, layer, world, upperLeft);
  const ball = piece(layer, 'rolling', 175, 173, { visible: false });
  const status = new Words(layer, 175.5, 187);
  const back = () => {
    if (SEARCHES.includes(globals.game_state)) globals.game_state = ONLINE_MENU;
    else
      leave(() => {
        globals.game_state = 0;
      });
  };
  pixelButton(screen, world, keepAt(screen, piece(layer, 'back', 0, 0), upperRight), back, 'back');
  choices(screen, layer, world, {
    menu_id: -2,
    rows: [
      [9, 10],
      [13, 14],
    ],
    arePale: !canMeet,
    choose(frame) {
      const { state, friends } = ONLINE_CHOICES[frame]!;
      globals.friends = friends;
      globals.game_state = state;
      // Another choice ends the current search.
      searched = 0;
    },
  });
  let searched = 0;
  let alone = 0;
  screen.rule((seconds) => {
    const state = globals.game_state;
    const searches = SEARCHES.includes(state);
    if (searches && state !== searched) void online.search(state === SEARCHES[0] ? 2 : 4);
    if (!searches && online.isSearching) online.leave();
    alone = state === searched && state === SEARCHES[0] && globals.friends === 0 ? alone + seconds : 0;
    searched = searches ? state : 0;
    if (alone > ALONE && globals.game_state === state) {
      online.leave();
      Object.assign(globals, { blue_score: 0, red_score: 0, Goal: -1, game_state: STAND_INS[0] });
      return;
    }
    ball.visible = searches;
    ball.frame = (ball.frame + 0.2) % 4;
    status.text = online.status || (canMeet ? 'WHO DO YOU WANT TO MEET' : 'NO CONNECTION');
  });
  screen.back = back;
  const leave = curtain(screen, { ...DARK, closes: 0.3 });
  return screen;
}
