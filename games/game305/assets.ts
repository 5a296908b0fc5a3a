import { spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';

export { default as sounds } from './assets/tables/sounds.json';

// biome-ignore format: lists read best in lines
const IMAGES = [
  'bg_menu', 'bg_game', 'bg_around', 'logo_menu', 'but_play', 'but_credits', 'audio_icon', 'but_fullscreen', 'but_exit',
  'player_life', 'arm', 'board', 'hoop', 'ball', 'ball_bonus', 'ball_shadow', 'bonus', 'msg_box', 'msg_box_big',
  'but_yes', 'but_no', 'but_home', 'but_restart', 'logo_tvw',
];
export const images = spriteEntries('./sprites/', IMAGES, ['bg_menu', 'bg_game', 'bg_around']);
