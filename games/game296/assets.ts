import { type SpriteEntry, sheetEntries, spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';
import goalkeeper from './assets/tables/goalkeeper.json';
import buttons from './assets/tables/interface.json';
import menu from './assets/tables/menu.json';
import player from './assets/tables/player.json';
import result from './assets/tables/result.json';
import scene from './assets/tables/scene.json';

export { default as sounds } from './assets/tables/sounds.json';

const sheet = (name: string, table: Record<string, readonly number[]>) => sheetEntries(`./sprites/${name}.webp`, table);
const webp = (key: string): SpriteEntry => ({ key, path: `./sprites/${key}.webp` });
const jpegs = (...keys: string[]) => spriteEntries('./sprites/', keys, keys);

/** Pictures of the title screen. */
export const images: SpriteEntry[] = [
  ...jpegs('bg_menu', 'menu_around'),
  ...sheet('menu', menu),
  ...spriteEntries('./sprites/', ['audio_icon']),
];

const [waiting, ...dives] = sheet('goalkeeper', goalkeeper);

export const later = {
  play: [
    ...jpegs('bg_game', 'bg_around'),
    ...sheet('interface', buttons),
    ...sheet('scene', scene),
    ...['net', 'ball'].map(webp),
    ...spriteEntries('./sprites/', ['but_fullscreen']),
    waiting!,
    ...sheet('player', player),
  ],
  // The game can start without these pictures. Until they have loaded, the goalkeeper doesn't dive.
  dives,
  result: sheet('result', result),
} satisfies Record<string, SpriteEntry[]>;
