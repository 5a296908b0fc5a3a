import { soundLoads } from '../../kits/event-sheet/services/sound-files.ts';
import { defineGame } from '../../kits/event-sheet/start.ts';
// Draws plain texts. A game without plain texts doesn't import it.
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
  // Loads the pictures of the first screen. Everything else loads while that screen is visible.
  load: ({ pictures }) => [[() => pictures.loadSheet('images/pictures.png', pictureTable)]],
  later: ({ sounds }) => ({ effects: soundLoads(sounds, soundTable).effects }),
});
