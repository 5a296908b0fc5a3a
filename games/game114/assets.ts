import type { LaterGroups } from '../../kits/event-sheet/later.ts';
import { loadEffects, loadLoops } from '../../kits/event-sheet/services/sound-files.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import { loadText } from '../../platform/images.ts';
import type { Load } from '../../platform/loading.ts';
import fans from './assets/tables/fans.json';
import letters from './assets/tables/fontanton.json';
import keeper from './assets/tables/keeper.json';
import play from './assets/tables/play.json';
import screens from './assets/tables/screens.json';
import soundTable from './assets/tables/sounds.json';
import striker from './assets/tables/striker.json';
import { AREA, GRASS_STRIP } from './pitch.ts';
import { FINE, WORD_SHEETS } from './word-sheets.ts';
import type { World } from './world.ts';

/** The one picture with words that the first screen shows. */
const LOADING = 'spritesareloading.png';

/** A picture with words, from where the table of texts has it. */
const loadWords =
  ({ pictures }: Services, { say }: World) =>
  (key: keyof typeof WORD_SHEETS): Load =>
  () => {
    const { object, w, h, frames } = WORD_SHEETS[key];
    const places = Array.from({ length: frames }, (_, i) => [`${object}/0${i}`, [0, i * h * FINE, w * FINE, h * FINE]]);
    return pictures.loadSheet(say(key), Object.fromEntries(places));
  };

/** What the first screen shows. */
export const loadFirst = (services: Services, world: World): Load[] => [
  () => services.pictures.loadSheet('images/screens.webp', screens),
  () => services.pictures.loadPicture('sunray', 'images/sunray.webp'),
  () => services.pictures.loadPicture('bgdotstile', 'images/bgdotstile.png'),
  loadWords(services, world)(LOADING),
];

const PITCH_FINE = 1.6;
const [WIDE, HIGH, STRIP] = [AREA.w, AREA.h, GRASS_STRIP].map((units) => Math.round(units * PITCH_FINE)) as [
  number,
  number,
  number,
];
/** The whole place, and the grass at its lower edge, of which there is more in a tall window. */
const PITCH = { pitch: [0, 0, WIDE, HIGH], grass: [0, HIGH - STRIP, WIDE, STRIP] };

/** What menu and matches need. */
export function loadRest(services: Services, world: World): LaterGroups {
  const { pictures, sounds, qorvela } = services;
  const more = qorvela.GetMoreGamesButtonImage;
  const words = (Object.keys(WORD_SHEETS) as (keyof typeof WORD_SHEETS)[]).filter((key) => key !== LOADING);
  return {
    play: [
      async () => world.teams.load(await loadText(world.say('teams.json'))),
      ...words.map(loadWords(services, world)),
      () => pictures.loadFont('fontanton', 'images/fontanton.webp', letters),
      () => pictures.loadPicture('band', 'images/band.png'),
      () => pictures.loadSheet('images/play.webp', play),
      () => pictures.loadSheet('images/striker.png', striker),
      () => pictures.loadSheet('images/keeper.png', keeper),
      () => pictures.loadSheet('images/pitch.jpg', PITCH),
      () => pictures.loadPicture('kale', 'images/kale.webp'),
      () => pictures.loadSheet('images/fans.webp', fans),
      () => pictures.loadPicture('finals', 'images/finals.webp'),
      ...(more ? [() => pictures.loadPicture('moreGamesButton', more)] : []),
    ],
    effects: loadEffects(sounds, soundTable),
  };
}

/** They set in when they are there. */
export const loadMusic = ({ sounds }: Services): Load[] => loadLoops(sounds, soundTable);
