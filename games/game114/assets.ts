import { menuStands } from '../../kits/event-sheet/cups/files.ts';
import type { LaterGroups } from '../../kits/event-sheet/later.ts';
import { soundLoads } from '../../kits/event-sheet/services/sound-files.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import { loadText } from '../../platform/images.ts';
import type { Load } from '../../platform/loading.ts';
import fans from './assets/tables/fans.json';
import letters from './assets/tables/fontanton.json';
import heroes from './assets/tables/heroes.json';
import keeper from './assets/tables/keeper.json';
import menu from './assets/tables/menu.json';
import play from './assets/tables/play.json';
import screens from './assets/tables/screens.json';
import soundTable from './assets/tables/sounds.json';
import striker from './assets/tables/striker.json';
import { AREA, GRASS_STRIP } from './pitch.ts';
import { FINE, WORD_SHEETS } from './word-sheets.ts';
import type { LayoutName, World } from './world.ts';

/** Loads a picture with words. Its file name is in the table of texts. */
const loadWords =
  ({ pictures }: Services, { say }: World) =>
  (key: keyof typeof WORD_SHEETS): Load =>
  () => {
    const { object, w, h, frames } = WORD_SHEETS[key];
    const places = Array.from({ length: frames }, (_, i) => [`${object}/0${i}`, [0, i * h * FINE, w * FINE, h * FINE]]);
    return pictures.loadSheet(say(key), Object.fromEntries(places));
  };

/** Files of the loading screen. */
export const loadFirst = (services: Services, world: World): Load[] => [
  ...soundLoads(services.sounds, soundTable).first,
  () => services.pictures.loadSheet('images/menu.webp', menu),
  () => services.pictures.loadPicture('sunray', 'images/sunray.webp'),
  () => services.pictures.loadPicture('bgdotstile', 'images/bgdotstile.png'),
  loadWords(services, world)('spritesareloading.png'),
];

const PITCH_FINE = 1.6;
const [WIDE, HIGH, STRIP] = [AREA.w, AREA.h, GRASS_STRIP].map((units) => Math.round(units * PITCH_FINE)) as [
  number,
  number,
  number,
];
/** Areas of the picture: the whole pitch, and the grass at its lower edge, which is repeated in tall windows. */
const PITCH = { pitch: [0, 0, WIDE, HIGH], grass: [0, HIGH - STRIP, WIDE, STRIP] };

/** All other files, in the order in which a player needs them. The music starts when its file is loaded. */
export function loadRest(services: Services, world: World): LaterGroups {
  const { pictures, sounds, qorvela } = services;
  const more = qorvela.GetMoreGamesButtonImage;
  const words = loadWords(services, world);
  return {
    menu: [
      () => pictures.loadSheet('images/striker.webp', striker),
      () => pictures.loadSheet('images/keeper.webp', keeper),
      ...(more ? [() => pictures.loadPicture('moreGamesButton', more)] : []),
    ],
    letters: [() => pictures.loadFont('fontanton', 'images/fontanton.webp', letters)],
    rest: [menuStands],
    teams: [
      async () => world.teams.load(await loadText(world.say('teams.json'))),
      () => pictures.loadSheet('images/screens.webp', screens),
      words('grups.png'),
      words('lastResults.png'),
      () => pictures.loadPicture('band', 'images/band.png'),
    ],
    match: [
      () => pictures.loadSheet('images/play.webp', play),
      () => pictures.loadSheet('images/pitch.jpg', PITCH),
      () => pictures.loadPicture('kale', 'images/kale.webp'),
      () => pictures.loadSheet('images/fans.webp', fans),
      words('tutorial.png'),
      words('goalMissed.png'),
    ],
    effects: soundLoads(sounds, soundTable).effects,
    finals: [
      () => pictures.loadPicture('finals', 'images/finals.webp'),
      () => pictures.loadSheet('images/heroes.webp', heroes),
      words('cupSheet1.png'),
      words('gameOverText.png'),
    ],
    music: soundLoads(sounds, soundTable).loops,
  };
}

/** Groups of files that each screen waits for. */
export const NEEDS: Readonly<Partial<Record<LayoutName, readonly string[]>>> = {
  menu: ['menu'],
  teams: ['menu', 'letters', 'teams'],
  groups: ['menu', 'letters', 'teams'],
  versus: ['menu', 'letters', 'teams'],
  game: ['menu', 'letters', 'teams', 'match'],
  finals: ['menu', 'letters', 'teams', 'finals'],
  gameOver: ['menu', 'letters', 'teams', 'finals'],
};
