import { type SpriteEntry, sheetEntries, spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';
import buttons from './assets/tables/interface.json';
import menu from './assets/tables/menu.json';
import result from './assets/tables/result.json';

export { default as sounds } from './assets/tables/sounds.json';

const sheet = (name: string, table: Record<string, readonly number[]>) => sheetEntries(`./sprites/${name}.webp`, table);
const jpegs = (...keys: string[]) => spriteEntries('./sprites/', keys, keys);

/** Pictures of the title screen. */
export const images: SpriteEntry[] = [
  ...jpegs('bg_menu', 'menu_around'),
  ...sheet('menu', menu),
  // The panels on the title screen use these pictures, too.
  ...sheet('interface', buttons),
  ...spriteEntries('./sprites/', ['audio_icon', 'but_fullscreen']),
];

const webp = (key: string): SpriteEntry => ({ key, path: `./sprites/${key}.webp` });

export const later = {
  levels: [...jpegs('bg_game', 'game_around'), webp('goal'), ...spriteEntries('./sprites/', ['but_level'])],
  play: [...['ball', 'gloves', 'opponent'].map(webp), ...spriteEntries('./sprites/', ['ball_shadow', 'hit'])],
  result: sheet('result', result),
} satisfies Record<string, SpriteEntry[]>;
