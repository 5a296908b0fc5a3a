import { soundLoads } from '../../kits/event-sheet/services/sound-files.ts';
import { defineGame } from '../../kits/event-sheet/start.ts';
// This import enables the drawing of texts.
import '../../kits/event-sheet/view/plain-text.ts';
import { loadWebFont } from '../../kits/event-sheet/view/web-fonts.ts';
import firstTable from './assets/tables/first.json';
import keyTable from './assets/tables/keys.json';
import loginTable from './assets/tables/login-parts.json';
import pieceTable from './assets/tables/pieces.json';
import soundTable from './assets/tables/sounds.json';
import { publishNames } from './page-names.ts';
import { SCREENS } from './screens/index.ts';
import { AROUND, HEIGHT, WIDTH } from './screens/stage.ts';
import { turnScreen } from './screens/turn.ts';
import { newWorld } from './world.ts';

defineGame({
  width: WIDTH,
  height: HEIGHT,
  most: { width: AROUND.width, height: Number.POSITIVE_INFINITY },
  world: newWorld,
  publish: publishNames,
  load: ({ pictures }) => [
    [() => pictures.loadPicture('bg', 'images/login.webp'), () => pictures.loadSheet('images/first.webp', firstTable)],
  ],
  screens: SCREENS,
  first: 'Loading',
  later: ({ pictures, sounds }) => ({
    login: [
      () => pictures.loadSheet('images/login-parts.webp', loginTable),
      () => loadWebFont('match-caps', 'fonts/match-caps.css'),
      ...soundLoads(sounds, soundTable).first,
    ],
    match: [
      () => pictures.loadSheet('images/keys.webp', keyTable),
      () => pictures.loadSheet('images/pieces.webp', pieceTable),
      () => pictures.loadPicture('court', 'images/court.webp'),
      () => pictures.loadPicture('yard', 'images/yard.jpg'),
      () => pictures.loadPicture('pisosombra', 'images/shade.webp'),
    ],
    effects: soundLoads(sounds, soundTable).effects,
  }),
  needs: { Login: ['login'], GameOFF: ['match'], Game: ['match'] },
  held: { way: 'landscape', ask: turnScreen },
});
