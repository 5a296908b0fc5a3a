import { type SpriteEntry, sheetEntries, spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';
import areas from './assets/tables/areas.json';
import buttons from './assets/tables/interface.json';
import menu from './assets/tables/menu.json';
import players from './assets/tables/players.json';
import result from './assets/tables/result.json';

export { default as sounds } from './assets/tables/sounds.json';

const sheet = (name: string, table: Record<string, readonly number[]>) => sheetEntries(`./sprites/${name}.webp`, table);
const jpegs = (...keys: string[]) => spriteEntries('./sprites/', keys, keys);

/** Pictures of the title screen. */
export const images: SpriteEntry[] = [
  ...jpegs('bg_menu', 'game_around'),
  ...sheet('menu', menu),
  ...spriteEntries('./sprites/', ['audio_icon', 'but_fullscreen']),
];

export const later = {
  play: [...jpegs('bg_game'), ...sheet('interface', buttons), ...sheet('players', players)],
  stadium: [...jpegs('air_view', 'air_around'), ...sheet('areas', areas)],
  result: sheet('result', result),
} satisfies Record<string, SpriteEntry[]>;
