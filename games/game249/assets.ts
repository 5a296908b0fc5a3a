import { Texture } from 'pixi.js';
import { loadText } from '../../platform/images.ts';
import type { Load } from '../../platform/loading.ts';
import { loadTexture, type Place } from '../../platform/sheet.ts';
import type { Sounds } from '../../platform/sound.ts';
import { loadEffects, loadLoops } from '../../platform/sound-files.ts';
import finePlaces from './assets/tables/fine.json';
import soundTable from './assets/tables/sounds.json';
import { MasterTileCreator } from './sprites/MasterTileCreator.ts';
import type { FrameLooks } from './view/FrameLooks.ts';
import { FINE, FINEST, type PlaceName } from './view/fine-pictures.ts';
import type { Places } from './view/Places.ts';

interface Pictures {
  looks: FrameLooks;
  places: Places;
}

/** Hands a picture on as soon as it is there, however late. */
async function whenLoaded(address: string, take: (texture: Texture) => void): Promise<void> {
  const texture = await loadTexture(address, take);
  if (texture !== Texture.EMPTY) take(texture);
}

async function loadSheet({ looks }: Pictures): Promise<void> {
  const description = loadText('data/testSheet3.xml');
  const cut = async (sheet: Texture) => {
    const { frames } = new MasterTileCreator((await description) ?? '<TextureAtlas/>');
    looks.addSheet(sheet, frames);
  };
  await whenLoaded('img/testSheet3.png', (sheet) => void cut(sheet));
  await description;
}

const loadFine =
  ({ looks }: Pictures, file: number): Load =>
  () => {
    const places = Object.entries(finePlaces as unknown as Record<string, Place>).filter(
      ([, place]) => (place[8] ?? 0) === file,
    );
    return whenLoaded(`img/fine${file ? `-${file}` : ''}.webp`, (sheet) =>
      looks.addFine(sheet, Object.fromEntries(places)),
    );
  };

const loadPlace = ({ places }: Pictures, name: PlaceName): Load[] => [
  () => whenLoaded(`img/${name}-around.jpg`, (texture) => places.addAround(name, texture)),
  () => whenLoaded(`img/${name}.webp`, (texture) => places.addSharp(name, texture)),
];

/** What the title shows: all at once, so that one wait is enough where nothing comes. */
export const loadFirst = (pictures: Pictures): Load[][] => [
  [() => loadSheet(pictures), loadFine(pictures, 1), loadFine(pictures, 0), ...loadPlace(pictures, 'title')],
];

/** What can come while it shows: until then the sheet serves. */
export const loadRest = (pictures: Pictures, sounds: Sounds): Load[][] => [
  [
    ...loadPlace(pictures, 'menu'),
    () => whenLoaded('img/heads.webp', (sheet) => pictures.looks.addHeads(sheet, FINE)),
    ...loadPlace(pictures, 'night'),
    ...loadPlace(pictures, 'day'),
  ],
  loadEffects(sounds, 'sound/', ['ogg', 'mp3'], soundTable),
  loadLoops(sounds, 'sound/', ['ogg', 'mp3'], soundTable),
  [() => whenLoaded('img/faces.webp', (sheet) => pictures.looks.addHeads(sheet, FINEST))],
];
