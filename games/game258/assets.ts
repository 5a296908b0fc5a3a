import { type SpriteEntry, sheetEntries, spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';
import { range } from '../../kits/class-per-file-studio/motion/sprites.ts';
import becomeShort from './assets/tables/become_short_text.json';
import crazyBall from './assets/tables/crazy_ball_text.json';
import doubleBall from './assets/tables/double_ball_text.json';
import enlarge from './assets/tables/enlarge_text.json';
import goal from './assets/tables/goal_text.json';
import buttons from './assets/tables/interface.json';
import logo from './assets/tables/logo_menu.json';
import superShot from './assets/tables/super_shot_text.json';

export { default as sounds } from './assets/tables/sounds.json';

export const MESSAGE_FRAMES = 15;

const sheet = (name: string, table: Record<string, readonly number[]>) => sheetEntries(`./sprites/${name}.webp`, table);

// biome-ignore format: lists read best in lines
const PICTURES = [
  'menu_around', 'bg_menu', 'logo_above', 'audio_icon', 'but_fullscreen',
  'game_around', 'bg_game', 'goal_upper', 'goal_lower', 'ball', 'ball_rolling', 'ball_shadow', 'ball_trajectory', 'point_1', 'point_2',
  'player_red', 'player_blue', 'player_blue_boosted', 'player_red_boosted',
  'large_bonus', 'short_malus', 'super_shot', 'double_balls', 'crazy_ball',
];

export const images: SpriteEntry[] = [
  ...sheet('interface', buttons),
  ...sheet('logo_menu', logo),
  ...spriteEntries('./sprites/', PICTURES, [
    'menu_around',
    'bg_menu',
    'game_around',
    'bg_game',
    'goal_upper',
    'goal_lower',
  ]),
];

/** A large word over the play. Its last frames show it at rest again. */
function message(name: string, table: Record<string, readonly number[]>): SpriteEntry[] {
  const frames = range(0, MESSAGE_FRAMES - 1).map((frame) => `${name}_${frame}`);
  return sheet(
    `${name}/${name}`,
    Object.fromEntries(frames.map((frame) => [frame, table[frame] ?? table[`${name}_0`]!])),
  );
}

/** Nobody waits for them in front of the menu. The first one is seen first. */
export const messages: SpriteEntry[][] = [
  message('goal_text', goal),
  message('enlarge_text', enlarge),
  message('become_short_text', becomeShort),
  message('super_shot_text', superShot),
  message('double_ball_text', doubleBall),
  message('crazy_ball_text', crazyBall),
];
