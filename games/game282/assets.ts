import { type SpriteEntry, sheetEntries, spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';
import buttons from './assets/tables/interface.json';

export { default as sounds } from './assets/tables/sounds.json';

// biome-ignore format: lists read best in lines
const PICTURES = [
  'menu_around', 'bg_menu', 'audio_icon', 'but_fullscreen', 'but_level',
  'game_around', 'bg_game', 'field', 'stick', 'player_blue', 'player_red', 'ball', 'player_shadow',
  'score_panel', 'score_rod_blue', 'score_rod_red', 'score_cube_blue', 'score_cube_red',
];
const JPEGS = ['menu_around', 'bg_menu', 'game_around', 'bg_game', 'field'];
/** Large ones with parts that are seen through. */
const WEBPS = ['logo_menu', 'arena', 'goal_text'];

export const images: SpriteEntry[] = [
  ...sheetEntries('./sprites/interface.webp', buttons),
  ...spriteEntries('./sprites/', PICTURES, JPEGS),
  ...WEBPS.map((key) => ({ key, path: `./sprites/${key}.webp` })),
];
