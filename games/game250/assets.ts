import { loadImage } from '../../platform/images.ts';
import { type Load, loadInTurn } from '../../platform/loading.ts';
import type { SoundFormat, Sounds } from '../../platform/sound.ts';
import { loadEffects, loadLoops } from '../../platform/sound-files.ts';
import soundTable from './assets/tables/sounds.json';
import { loadLogo } from './sponsor.ts';
import { bilder } from './view/pictures.ts';

const TEXTUREPFADE = {
  sprites: 'images/sprites_2x.png',
  hintergrund: 'images/hintergrund_2x.png',
  fontPNG: 'images/schrift_2x.webp',
  stadion: 'images/stadion.webp',
} as const;

const FORMATS: readonly SoundFormat[] = ['ogg', 'm4a'];

const picture =
  (name: keyof typeof TEXTUREPFADE): Load =>
  async () => {
    const take = (image: HTMLImageElement | null) => {
      bilder[name] = image;
    };
    take(await loadImage(TEXTUREPFADE[name], take));
  };

/** What the first screen shows. */
export const Game_loadImages = (progress: (part: number) => void): Promise<void> =>
  loadInTurn([[picture('sprites'), picture('hintergrund'), picture('fontPNG')]], progress);

/** What can come while it shows. */
export const loadRest = (sounds: Sounds, logoThere: () => void): Promise<void> =>
  loadInTurn([
    [picture('stadion'), () => loadLogo(logoThere)],
    loadEffects(sounds, 'sounds/', FORMATS, soundTable),
    loadLoops(sounds, 'sounds/', FORMATS, soundTable),
  ]);
