import { Project, reasonsToStop } from '../../kits/event-sheet/project.ts';
import { loadText } from '../../platform/images.ts';
import { publish } from '../../platform/page-names.ts';
import { pageStore } from '../../platform/storage.ts';
import { loadAll } from './assets.ts';
import { newGlobals } from './rules/globals.ts';
import { StoredRecord } from './rules/record.ts';
import { game } from './screens/game.ts';
import { HEIGHT, WIDTH } from './screens/parts.ts';
import type { World } from './world.ts';

/** As far as the scenery reaches: tablets and the longest phones are filled. */
const MOST = { width: 960, height: 1700 };

const reasons = reasonsToStop();

async function startGame(parent: HTMLElement): Promise<void> {
  const project = await Project.open({ width: WIDTH, height: HEIGHT, most: MOST, parent, reasons });
  const globals = newGlobals();
  const handheld = matchMedia('(pointer: coarse)').matches;
  const world: World = {
    globals,
    record: new StoredRecord(pageStore(), globals),
    sound: project.sound,
    random: Math.random,
    heldSideways: () => handheld && window.innerWidth > window.innerHeight,
    settings: () => loadText('config.txt', 1),
    restart: () => project.go(() => game(world)),
    exit: () => project.exit(),
  };
  publish(globals, Object.keys(globals) as (keyof typeof globals)[]);
  await loadAll(project);
  world.restart();
}

Object.assign(window, { startGame });
