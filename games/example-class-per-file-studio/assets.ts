import { spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';
import { soundEntries } from '../../kits/class-per-file-studio/sound.ts';
import table from './assets/tables/sounds.json';

export const images = spriteEntries('./sprites/', ['bg_menu', 'ball', 'but_restart', 'audio_icon'], ['bg_menu']);
export const sounds = soundEntries(['kick', 'click'], table);
