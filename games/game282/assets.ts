import { type SpriteEntry, sheetEntries, spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';
import choice from './assets/tables/choice.json';
import menu from './assets/tables/menu.json';
import play from './assets/tables/play.json';
import result from './assets/tables/result.json';

export { default as sounds } from './assets/tables/sounds.json';

const sheet = (name: string, table: Record<string, readonly number[]>) => sheetEntries(`./sprites/${name}.webp`, table);
const pictures = (...names: string[]) =>
  spriteEntries(
    './sprites/',
    names.map((name) => `${name}.webp`),
  );

export const images: SpriteEntry[] = [...pictures('menu_around', 'bg_menu', 'logo_menu'), ...sheet('menu', menu)];

export const later = {
  choice: sheet('choice', choice),
  play: [...pictures('game_around', 'bg_game', 'field', 'arena'), ...sheet('play', play)],
  goal: [...pictures('goal_text'), ...sheet('result', result)],
};
