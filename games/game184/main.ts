import { loadEffects, loadLoops } from '../../kits/event-sheet/services/sound-files.ts';
import { defineGame } from '../../kits/event-sheet/start.ts';
import men from './assets/tables/men.json';
import sounds from './assets/tables/sounds.json';
import things from './assets/tables/things.json';
import { HEIGHT, PIXELS, WIDTH } from './measures.ts';
import { LAYOUT, publishNames } from './page-names.ts';
import { layout } from './screens/layout.ts';
import { newWorld } from './world.ts';

defineGame({
  width: WIDTH,
  height: HEIGHT,
  pixels: PIXELS,
  world: newWorld,
  publish: publishNames,
  load: (loading) => [
    [
      () => loading.pictures.loadPicture('meadow', 'images/menu.png'),
      ...[0, 1, 2, 3].map((beat) => () => loading.pictures.loadPicture(`ground/0${beat}`, `images/ground${beat}.png`)),
      () => loading.pictures.loadSheet('images/things.png', things),
      () => loading.pictures.loadSheet('images/men.png', men),
      ...loadEffects(loading.sounds, sounds),
    ],
  ],
  screens: { [LAYOUT]: layout },
  first: LAYOUT,
  later: (loading) => ({
    match: [() => loading.pictures.loadPicture('stands', 'images/stands.png'), ...loadLoops(loading.sounds, sounds)],
  }),
});
