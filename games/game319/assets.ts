import { type SpriteEntry, sheetEntries, spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';
import buttons from './assets/tables/interface.json';

export { default as sounds } from './assets/tables/sounds.json';

// biome-ignore format: lists read best in lines
const PICTURES = [
  'menu_around', 'bg_menu', 'audio_icon', 'but_fullscreen', 'but_level',
  'game_around', 'bg_game', 'gloves', 'ball', 'ball_shadow', 'hit',
];
const JPEGS = ['menu_around', 'bg_menu', 'game_around', 'bg_game'];
/** Large ones with parts that are seen through. */
const WEBPS = ['goal', 'opponent'];

export const images: SpriteEntry[] = [
  ...sheetEntries('./sprites/interface.webp', buttons),
  ...spriteEntries('./sprites/', PICTURES, JPEGS),
  ...WEBPS.map((key) => ({ key, path: `./sprites/${key}.webp` })),
];
