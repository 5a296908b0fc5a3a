import { loadEffects } from '../../kits/event-sheet/services/sound-files.ts';
import { defineGame } from '../../kits/event-sheet/start.ts';
// Draws the texts.
import '../../kits/event-sheet/view/plain-text.ts';
import { loadWebFont } from '../../kits/event-sheet/view/web-fonts.ts';
import loginTable from './assets/tables/login-parts.json';
import pieceTable from './assets/tables/pieces.json';
import soundTable from './assets/tables/sounds.json';
import { publishNames } from './page-names.ts';
import { SCREENS } from './screens/index.ts';
import { AROUND, HEIGHT, WIDTH } from './screens/stage.ts';
import { newWorld } from './world.ts';

defineGame({
  width: WIDTH,
  height: HEIGHT,
  most: AROUND,
  world: newWorld,
  publish: publishNames,
  load: ({ pictures }) => [
    [
      () => pictures.loadPicture('bg', 'images/login.jpg'),
      () => pictures.loadSheet('images/login-parts.webp', loginTable),
      () => pictures.loadSheet('images/pieces.webp', pieceTable),
      () => loadWebFont('match-caps', 'fonts/match-caps.css'),
    ],
  ],
  screens: SCREENS,
  first: 'Loading',
  later: ({ pictures, sounds }) => ({
    match: [
      () => pictures.loadPicture('court', 'images/court.jpg'),
      () => pictures.loadPicture('yard', 'images/yard.jpg'),
      () => pictures.loadPicture('pisosombra', 'images/shade.webp'),
      ...loadEffects(sounds, soundTable),
    ],
  }),
});
