import { Game } from './engine/game.ts';
import { PlayState } from './play/play.ts';
import { Maths, Point, Vector2D } from './rules/maths.ts';
import { billiardPhysics } from './rules/physics.ts';
import { setBallPositions } from './rules/table.ts';
import { BootState } from './screens/boot.ts';
import { LoadState } from './screens/load.ts';
import { MenuState } from './screens/menu.ts';

/** Global variables for the boot script, and for scripts of the page that calculate with the table. */
const page = {
  Game,
  Maths,
  Point,
  Vector2D,
  billiardPhysics,
  setBallPositions: () => setBallPositions(Math.random),
  bootState: new BootState(),
  loadState: new LoadState(),
  menuState: new MenuState(),
  playState: new PlayState(),
};
export type BilliardsPage = typeof page;
Object.assign(window, page);
