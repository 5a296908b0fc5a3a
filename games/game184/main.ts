import { soundLoads } from '../../kits/event-sheet/services/sound-files.ts';
import { defineGame } from '../../kits/event-sheet/start.ts';
import men from './assets/tables/men.json';
import soundTable from './assets/tables/sounds.json';
import things from './assets/tables/things.json';
import { HEIGHT, PIXELS, WIDTH } from './measures.ts';
import { LAYOUT, publishNames } from './page-names.ts';
import { layout } from './screens/layout.ts';
import { turnScreen } from './screens/turn.ts';
import { MATCH, newWorld } from './world.ts';

defineGame({
  width: WIDTH,
  height: HEIGHT,
  pixels: PIXELS,
  world: newWorld,
  publish: publishNames,
  load: ({ pictures, sounds }) => [
    [
      () => pictures.loadPicture('meadow', 'images/menu.png'),
      () => pictures.loadSheet('images/things.png', things),
      ...soundLoads(sounds, soundTable).first,
    ],
  ],
  screens: { [LAYOUT]: layout },
  first: LAYOUT,
  later: ({ pictures, sounds }) => ({
    [MATCH]: [
      ...[0, 1, 2, 3].map((beat) => () => pictures.loadPicture(`ground/0${beat}`, `images/ground${beat}.png`)),
      () => pictures.loadSheet('images/men.png', men),
    ],
    effects: soundLoads(sounds, soundTable).effects,
    music: [() => pictures.loadPicture('stands', 'images/stands.png'), ...soundLoads(sounds, soundTable).loops],
  }),
  held: { way: 'landscape', ask: turnScreen },
});
