import { sheetEntries, spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';
import areas from './assets/tables/areas.json';
import buttons from './assets/tables/interface.json';
import players from './assets/tables/players.json';

export { default as sounds } from './assets/tables/sounds.json';

const GROUNDS = ['bg_menu', 'bg_game', 'game_around', 'air_view', 'air_around'];

export const images = [
  ...sheetEntries('./sprites/interface.webp', buttons),
  ...sheetEntries('./sprites/players.webp', players),
  ...sheetEntries('./sprites/areas.webp', areas),
  ...spriteEntries('./sprites/', ['audio_icon', 'but_fullscreen', ...GROUNDS], GROUNDS),
];
