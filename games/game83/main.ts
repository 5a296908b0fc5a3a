import { Project, reasonsToStop } from '../../kits/event-sheet/project.ts';
import { Adverts } from '../../kits/event-sheet/services/adverts.ts';
import { publish } from '../../platform/page-names.ts';
import { loadAll, loadFirst, loadMusic } from './assets.ts';
import { rehearse } from './rehearsal.ts';
import { newGlobals } from './rules/globals.ts';
import { game } from './screens/game.ts';
import { loader } from './screens/loader.ts';
import { menu, onePlayer, twoPlayers } from './screens/menus.ts';
import { HEIGHT, WIDTH } from './screens/parts.ts';
import type { ScreenName, World } from './world.ts';

const SCREENS = { Loader: loader, Menu: menu, '1Player': onePlayer, '2Player': twoPlayers, Game: game };

const reasons = reasonsToStop();

async function startGame(parent: HTMLElement): Promise<void> {
  const globals = newGlobals();
  publish(globals, Object.keys(globals) as (keyof typeof globals)[]);
  // The arcade fills windows of every shape.
  const most = { width: Infinity, height: Infinity };
  const project = await Project.open({ width: WIDTH, height: HEIGHT, most, parent, reasons });
  let loaded = 0;
  let loadsMusic = false;
  const world: World = {
    globals,
    sound: project.sound,
    adverts: new Adverts(),
    random: Math.random,
    loaded: () => loaded,
    loadMusic: () => {
      if (!loadsMusic) void loadMusic(project);
      loadsMusic = true;
    },
    go: (name: ScreenName) => project.go(() => SCREENS[name](world)),
    exit: () => project.exit(),
  };
  await loadFirst(project);
  world.go('Loader');
  await loadAll(project, (part) => {
    // The rest is the rehearsal.
    loaded = part * 0.95;
  });
  rehearse(project, world);
  loaded = 1;
}

Object.assign(window, { startGame });
