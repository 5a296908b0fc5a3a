import { type SpriteEntry, sheetEntries, spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';
import { range } from '../../kits/class-per-file-studio/motion/sprites.ts';
import becomeShort from './assets/tables/become_short_text.json';
import choice from './assets/tables/choice.json';
import crazyBall from './assets/tables/crazy_ball_text.json';
import doubleBall from './assets/tables/double_ball_text.json';
import enlarge from './assets/tables/enlarge_text.json';
import goal from './assets/tables/goal_text.json';
import logo from './assets/tables/logo_menu.json';
import menu from './assets/tables/menu.json';
import play from './assets/tables/play.json';
import result from './assets/tables/result.json';
import superShot from './assets/tables/super_shot_text.json';

export { default as sounds } from './assets/tables/sounds.json';

export const MESSAGE_FRAMES = 15;

const sheet = (name: string, table: Record<string, readonly number[]>) => sheetEntries(`./sprites/${name}.webp`, table);
const pictures = (...names: string[]) =>
  spriteEntries(
    './sprites/',
    names.map((name) => `${name}.webp`),
  );

export const images: SpriteEntry[] = [
  ...pictures('menu_around', 'bg_menu'),
  ...sheet('menu', menu),
  ...sheet('logo_menu', logo),
];

/** A large word over the pitch. Its last frames show the word at rest again. */
function message(name: string, table: Record<string, readonly number[]>): SpriteEntry[] {
  const frames = range(0, MESSAGE_FRAMES - 1).map((frame) => `${name}_${frame}`);
  return sheet(
    `${name}/${name}`,
    Object.fromEntries(frames.map((frame) => [frame, table[frame] ?? table[`${name}_0`]!])),
  );
}

export const later = {
  choice: sheet('choice', choice),
  play: [...pictures('game_around', 'bg_game', 'goal_upper', 'goal_lower'), ...sheet('play', play)],
  goal: message('goal_text', goal),
  result: sheet('result', result),
  powerUps: [
    ...message('enlarge_text', enlarge),
    ...message('become_short_text', becomeShort),
    ...message('super_shot_text', superShot),
    ...message('double_ball_text', doubleBall),
    ...message('crazy_ball_text', crazyBall),
  ],
};
