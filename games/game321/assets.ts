import { type SpriteEntry, sheetEntries, spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';
import buttons from './assets/tables/interface.json';
import result from './assets/tables/result.json';
import shooter from './assets/tables/shooter.json';

export { default as sounds } from './assets/tables/sounds.json';

const sheet = (name: string, table: Record<string, readonly number[]>) => sheetEntries(`./sprites/${name}.webp`, table);
const webp = (key: string): SpriteEntry => ({ key, path: `./sprites/${key}.webp` });
const jpegs = (...keys: string[]) => spriteEntries('./sprites/', keys, keys);

/** Pictures of the title screen and its panel. */
export const images: SpriteEntry[] = [
  ...jpegs('bg_menu', 'bg_around'),
  webp('hero'),
  ...sheet('interface', buttons),
  ...spriteEntries('./sprites/', ['audio_icon', 'but_fullscreen']),
];

export const later = {
  play: [
    ...jpegs('bg_game'),
    ...sheet('shooter', shooter),
    ...['skeet', 'joypad', 'particle_skeet'].map(webp),
    ...spriteEntries('./sprites/', ['skeet_icon']),
  ],
  result: sheet('result', result),
} satisfies Record<string, SpriteEntry[]>;
