import { sheetEntries, spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';
import buttons from './assets/tables/interface.json';
import shooter from './assets/tables/shooter.json';

export { default as sounds } from './assets/tables/sounds.json';

// biome-ignore format: a list reads best in lines
const PICTURES = [
  'bg_around', 'bg_menu', 'bg_game', 'audio_icon', 'but_fullscreen', 'skeet_icon', 'skeet', 'joypad',
];
const JPEGS = ['bg_around', 'bg_menu', 'bg_game'];

export const images = [
  ...sheetEntries('./sprites/interface.webp', buttons),
  ...sheetEntries('./sprites/shooter.webp', shooter),
  ...spriteEntries('./sprites/', PICTURES, JPEGS),
  ...['particle_skeet', 'hero'].map((key) => ({ key, path: `./sprites/${key}.webp` })),
];
