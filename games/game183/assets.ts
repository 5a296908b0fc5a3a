import type { LaterGroups } from '../../kits/event-sheet/later.ts';
import { soundLoads } from '../../kits/event-sheet/services/sound-files.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import type { Load } from '../../platform/loading.ts';
import buttons from './assets/tables/buttons.json';
import captions from './assets/tables/captions.json';
import gameScoreFont from './assets/tables/game_score_font.json';
import gui from './assets/tables/gui.json';
import lines from './assets/tables/lines.json';
import menu from './assets/tables/menu.json';
import pause from './assets/tables/pause.json';
import result from './assets/tables/result.json';
import soundTable from './assets/tables/sounds.json';
import table from './assets/tables/table.json';
import timeFont from './assets/tables/time_font.json';
import title from './assets/tables/title.json';
import topScoreFont from './assets/tables/top_score_font.json';

/** Files of the loading screen. */
export const loadFirst = ({ pictures, sounds }: Services): Load[] => [
  ...soundLoads(sounds, soundTable).first,
  () => pictures.loadPicture('background', 'images/background.webp'),
  () => pictures.loadSheet('images/title.webp', title),
  () => pictures.loadFont('top_score_font', 'images/top_score_font.webp', topScoreFont),
];

/** Groups of files without which a screen isn't built. No screen waits for sounds. */
export const NEEDS = { Menu: ['menu'], Game: ['play'], Game_Complete: ['menu', 'play', 'result'] };

/** All other files, in the order in which a player needs them. */
export const loadRest = ({ pictures, sounds }: Services): LaterGroups => ({
  menu: [() => pictures.loadSheet('images/menu.webp', menu)],
  play: [
    () => pictures.loadPicture('room', 'images/room.webp'),
    () => pictures.loadPicture('pool_table', 'images/pool_table.webp'),
    () => pictures.loadSheet('images/table.webp', table),
    () => pictures.loadSheet('images/lines.webp', lines),
    () => pictures.loadSheet('images/gui.webp', gui),
    () => pictures.loadFont('time_font', 'images/time_font.webp', timeFont),
    () => pictures.loadSheet('images/buttons.webp', buttons),
    () => pictures.loadSheet('images/pause.webp', pause),
  ],
  effects: soundLoads(sounds, soundTable).effects,
  // The first caption appears only when a player fouls or the turn changes.
  captions: [() => pictures.loadSheet('images/captions.webp', captions)],
  music: soundLoads(sounds, soundTable).loops,
  result: [
    () => pictures.loadSheet('images/result.webp', result),
    () => pictures.loadFont('game_score_font', 'images/game_score_font.webp', gameScoreFont),
  ],
});
