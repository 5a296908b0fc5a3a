import { loadUnpacked } from '../../platform/images.ts';
import { LaterFiles } from '../../platform/later-files.ts';
import { type Load, loadInTurn } from '../../platform/loading.ts';
import type { SoundFormat, Sounds } from '../../platform/sound.ts';
import { soundLoads } from '../../platform/sound-files.ts';
import { playerLanguage } from '../../shell/language.ts';
import soundTable from './assets/tables/sounds.json';
import { WORDS } from './rules/atlas.ts';
import { LANGUAGES } from './rules/word-places.ts';
import { loadLogo } from './sponsor.ts';
import { loadedPictures } from './view/pictures.ts';

const TEXTUREPFADE = {
  hintergrund: 'images/hintergrund_2x.webp',
  fontPNG: 'images/fine.webp',
  stadium: 'images/stadium.webp',
} as const;

const FORMATS: readonly SoundFormat[] = ['ogg', 'm4a'];
const FOLDER = 'sounds/';

/** Loads a picture and decodes it in the background. Otherwise the game would stop for a moment at the first save. */
const load =
  (address: string, take: (image: ImageBitmap | HTMLImageElement | null) => void): Load =>
  async () =>
    take(await loadUnpacked(address, take));

const picture = (name: keyof typeof TEXTUREPFADE): Load =>
  load(TEXTUREPFADE[name], (image) => {
    loadedPictures[name] = image;
  });

const sheet = (file: number, address = `images/sprites_2x${file ? `-${file}` : ''}.webp`): Load =>
  load(address, (image) => {
    loadedPictures.sprites[file] = image;
  });

/** The sheet with words in the player's language, or in English. */
const words = (): Load => {
  const language = LANGUAGES.find((one) => one === playerLanguage()) ?? 'en';
  return sheet(WORDS, `qg_i18n/${language}/images/sprites_2x.webp`);
};

/** Loads what the first screen needs: its pictures and the click. */
export const Game_loadImages = (sounds: Sounds, progress: (part: number) => void): Promise<void> =>
  loadInTurn(
    [
      [
        ...[sheet(0), picture('hintergrund'), picture('fontPNG')],
        ...soundLoads(sounds, FOLDER, FORMATS, soundTable).first,
      ],
    ],
    progress,
  );

/** Files that load while the first screen is shown. */
export const laterFiles = (sounds: Sounds, logoThere: () => void): LaterFiles =>
  new LaterFiles({
    round: [words(), sheet(1)],
    effects: soundLoads(sounds, FOLDER, FORMATS, soundTable).effects,
    finer: [picture('stadium'), () => loadLogo(logoThere)],
    loops: soundLoads(sounds, FOLDER, FORMATS, soundTable).loops,
    keepers: [sheet(2)],
  });
