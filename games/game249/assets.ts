import { Texture } from 'pixi.js';
import { loadText } from '../../platform/images.ts';
import { LaterFiles } from '../../platform/later-files.ts';
import type { Load } from '../../platform/loading.ts';
import { loadTexture, type Place } from '../../platform/sheet.ts';
import type { Sounds } from '../../platform/sound.ts';
import { soundLoads } from '../../platform/sound-files.ts';
import finePlaces from './assets/tables/fine.json';
import soundTable from './assets/tables/sounds.json';
import { MasterTileCreator } from './sprites/MasterTileCreator.ts';
import type { FrameLooks } from './view/FrameLooks.ts';
import { FINE, FINEST, type PlaceName } from './view/fine-pictures.ts';
import type { Places } from './view/Places.ts';

const FOLDER = 'sound/';
const FORMATS = ['ogg', 'mp3'] as const;
/** The click sound. It loads before the other effects. */
const CLICK = 'SndClick';

interface Pictures {
  looks: FrameLooks;
  places: Places;
}

/** Calls `take` as soon as the picture has loaded, even if that is very late. */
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
  await whenLoaded('img/testSheet3.webp', (sheet) => void cut(sheet));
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

const load = (sounds: Sounds, files: (name: string) => boolean): Load[] =>
  soundLoads(sounds, FOLDER, FORMATS, {
    sprites: Object.fromEntries(Object.entries(soundTable.sprites).filter(([name]) => files(name))),
  }).effects;

/** Files that the title screen needs: its pictures and the click. */
export const loadFirst = (pictures: Pictures, sounds: Sounds): Load[][] => [
  [...loadPlace(pictures, 'title'), loadFine(pictures, 1), ...load(sounds, (name) => name === CLICK)],
];

/** Files that load while the title is shown, in groups that the screens need. */
export const laterFiles = (pictures: Pictures, sounds: Sounds): LaterFiles =>
  new LaterFiles({
    menu: [
      loadFine(pictures, 2),
      ...loadPlace(pictures, 'menu'),
      () => whenLoaded('img/heads.webp', (sheet) => pictures.looks.addHeads(sheet, FINE)),
    ],
    match: [loadFine(pictures, 0), ...loadPlace(pictures, 'day'), ...loadPlace(pictures, 'night')],
    effects: load(sounds, (name) => name !== CLICK),
    // The sheet is only for frames that have no finer picture.
    sheet: [() => loadSheet(pictures)],
    loops: soundLoads(sounds, FOLDER, FORMATS, soundTable).loops,
    faces: [() => whenLoaded('img/faces.webp', (sheet) => pictures.looks.addHeads(sheet, FINEST))],
  });
