import { type SpriteEntry, sheetEntries, spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';
import goalkeeper from './assets/tables/goalkeeper.json';
import buttons from './assets/tables/interface.json';
import player from './assets/tables/player.json';

export { default as sounds } from './assets/tables/sounds.json';

const sheet = (name: string, table: Record<string, readonly number[]>) => sheetEntries(`./sprites/${name}.webp`, table);

// biome-ignore format: lists read best in lines
const PICTURES = [
  'bg_menu', 'menu_around', 'bg_game', 'bg_around', 'goal', 'ball', 'ball_shadow', 'start_ball', 'keeper_shadow',
  'audio_icon', 'but_fullscreen',
];

export const images: SpriteEntry[] = [
  ...sheet('interface', buttons),
  ...sheet('player', player),
  ...sheet('goalkeeper', goalkeeper),
  { key: 'net', path: './sprites/net.webp' },
  ...spriteEntries('./sprites/', PICTURES, ['bg_menu', 'menu_around', 'bg_game', 'bg_around']),
];
