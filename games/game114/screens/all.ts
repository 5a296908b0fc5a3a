import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { LayoutName, World } from '../world.ts';
import { finals } from './finals.ts';
import { game } from './game.ts';
import { gameOver } from './game-over.ts';
import { groups } from './groups.ts';
import { loader } from './loader.ts';
import { menu } from './menu.ts';
import { teams } from './teams.ts';
import { versus } from './versus.ts';

export const SCREENS: Record<LayoutName, (world: World) => GameScreen> = {
  loader,
  menu,
  teams,
  groups,
  versus,
  game,
  finals,
  gameOver,
};
