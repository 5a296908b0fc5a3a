import { Project, reasonsToStop } from '../../kits/event-sheet/project.ts';
import { loadText } from '../../platform/images.ts';
import { publish } from '../../platform/page-names.ts';
import { pageStore } from '../../platform/storage.ts';
import { loadMenu, loadRest } from './assets.ts';
import { rehearse } from './rehearsal.ts';
import { newGlobals } from './rules/globals.ts';
import { StoredRecord } from './rules/record.ts';
import { game } from './screens/game.ts';
import { Stadium } from './stadium.ts';
import { HEIGHT, WIDTH } from './views.ts';
import type { World } from './world.ts';

/** A window of another shape shows more of the stadium, never bars. */
const MOST = { width: Infinity, height: Infinity };

const reasons = reasonsToStop();

async function startGame(parent: HTMLElement): Promise<void> {
  const globals = newGlobals();
  publish(globals, Object.keys(globals) as (keyof typeof globals)[]);
  const project = await Project.open({ width: WIDTH, height: HEIGHT, most: MOST, parent, reasons });
  // A phone with a mouse is still a phone.
  const handheld = matchMedia('(pointer: coarse)').matches || navigator.userAgent.includes('Mobile');
  const world: World = {
    globals,
    record: new StoredRecord(pageStore(), globals),
    sound: project.sound,
    stadium: new Stadium(project.pictures, () => project.refresh()),
    random: Math.random,
    night: 100,
    heldSideways: () => handheld && window.innerWidth > window.innerHeight,
    settings: () => loadText('config.txt', 1),
    restart: () => project.go(() => game(world)),
    exit: () => project.exit(),
  };
  await Promise.all([world.stadium.load(project.display.view.seen), loadMenu(project)]);
  rehearse(project, world);
  world.restart();
  await loadRest(project);
  project.refresh();
}

Object.assign(window, { startGame });
