import { type SpriteEntry, sheetEntries, spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';
import menu from './assets/tables/menu.json';
import play from './assets/tables/play.json';
import result from './assets/tables/result.json';

export { default as sounds } from './assets/tables/sounds.json';

const pictures = (...names: string[]) => spriteEntries('./sprites/', names);

export const images: SpriteEntry[] = [
  ...pictures('bg_menu.webp', 'menu_around.webp'),
  ...sheetEntries('./sprites/menu.webp', menu),
];

export const later = {
  play: [...pictures('bg_game.webp', 'bg_around.webp', 'hoop'), ...sheetEntries('./sprites/play.webp', play)],
  result: sheetEntries('./sprites/result.webp', result),
};
