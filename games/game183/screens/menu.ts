import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { openPage } from '../../../kits/event-sheet/services/open-page.ts';
import { setFullScreen } from '../../../platform/full-screen.ts';
import type { World } from '../world.ts';
import { BUTTON, Buttons } from './buttons.ts';
import { Stage } from './stage.ts';

const LOGO = { w: 1024, h: 437 };
/**
 * Size of the two buttons that start a game. They still cover the places of earlier, smaller buttons, because tests of
 * the host app tap there.
 */
const MODE = { w: 880, h: 175 };

/** The menu: a game alone against the clock, or a game of two players on one device. */
export function menu(world: World): GameScreen {
  const { globals } = world;
  const stage = new Stage(world, 'Menu');
  const gui = stage.screen.layer('Gui');
  const buttons = new Buttons(stage, gui);
  const { w, h } = BUTTON;
  stage.keep(gui.picture('game_icon', 0, 0, LOGO.w, LOGO.h), ({ cx, top, gap }) => [cx, top + LOGO.h / 1.5 + gap]);
  // The names of the pictures are misleading: `vs_player` is the game against the clock, and `vs_computer` is the game
  // of two players.
  buttons.add(
    'button_player_vs_player',
    ({ cx, bottom, gap }) => [cx, bottom - 2.15 * MODE.h - gap],
    () => {
      globals.Game_Type = 'Single_Player';
      stage.leave('Game');
    },
    MODE,
  );
  buttons.add(
    'button_player_vs_computer',
    ({ cx, bottom, gap }) => [cx, bottom - 1.05 * MODE.h - gap],
    () => {
      globals.Game_Type = 'Two_Players';
      globals.Type_Of_Rival = 'Player_2';
      stage.leave('Game');
    },
    MODE,
  );
  const more = buttons.add(
    'button_more_games',
    ({ right, top, gap }) => [right - w / 2 - gap, top + h / 2 + gap],
    () => {
      globals.Fullscreen = 0;
      setFullScreen(false);
      openPage(globals.MORE_GAMES_URL, 'More_Games');
    },
    { onRelease: true },
  );
  more.follows(() => {
    more.visible = globals.MORE_GAMES_URL !== '';
  });
  buttons.add(
    'button_exit',
    ({ left, bottom, gap }) => [left + w / 2 + gap, bottom - h / 2 - gap],
    () => stage.exit('Menu'),
    { sound: '' },
  );
  buttons.fullscreen(({ left, bottom, gap }) => [left + 1.5 * w + 2 * gap, bottom - h / 2 - gap]);
  buttons.channel('Music', ({ right, bottom, gap }) => [right - 1.5 * w - 2 * gap, bottom - h / 2 - gap]);
  buttons.channel('Sound', ({ right, bottom, gap }) => [right - w / 2 - gap, bottom - h / 2 - gap]);
  stage.screen.back = () => stage.exit('Menu');
  return stage.open();
}
