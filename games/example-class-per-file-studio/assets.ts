import { spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';

export { default as sounds } from './assets/tables/sounds.json';

export const images = spriteEntries('./sprites/', ['bg_menu', 'ball', 'but_restart', 'audio_icon'], ['bg_menu']);
