import { soundLoads } from '../../kits/event-sheet/services/sound-files.ts';
import { defineGame } from '../../kits/event-sheet/start.ts';
// Draws the plain texts; a game that has none leaves it out.
import '../../kits/event-sheet/view/plain-text.ts';
import { publish } from '../../platform/page-names.ts';
import pictureTable from './assets/tables/pictures.json';
import soundTable from './assets/tables/sounds.json';
import { HEIGHT, meadow, WIDTH } from './screens/meadow.ts';
import { newWorld } from './world.ts';

defineGame({
  width: WIDTH,
  height: HEIGHT,
  most: { width: Infinity, height: Infinity },
  world: newWorld,
  publish: ({ globals }) => publish(globals, ['kicks']),
  screens: { Meadow: meadow },
  first: 'Meadow',
  // What the first screen shows; all else comes while it is shown.
  load: ({ pictures }) => [[() => pictures.loadSheet('images/pictures.png', pictureTable)]],
  later: ({ sounds }) => ({ effects: soundLoads(sounds, soundTable).effects }),
});
