import { soundLoads } from '../../kits/event-sheet/services/sound-files.ts';
import type { Loading } from '../../kits/event-sheet/start.ts';
import type { Load } from '../../platform/loading.ts';
import { loadInTurn } from '../../platform/loading.ts';
import finalscore from './assets/tables/finalscore.json';
import goalcount from './assets/tables/goalcount.json';
import light from './assets/tables/light.json';
import loader from './assets/tables/loader.json';
import menu from './assets/tables/menu.json';
import pause from './assets/tables/pause.json';
import play from './assets/tables/play.json';
import soundTable from './assets/tables/sounds.json';
import { game } from './screens/game.ts';
import type { ScreenName, World } from './world.ts';

/** Pictures of the loading screen. */
export const loadFirst = ({ pictures }: Loading<World>): Load[][] => [
  [
    () => pictures.loadPicture('room', 'images/room.webp'),
    () => pictures.loadPicture('bgmenu', 'images/bgmenu.webp'),
    () => pictures.loadSheet('images/loader.png', loader),
  ],
];

/** All other files except the music. */
export const loadLater = ({ pictures, sounds, rehearsal }: Loading<World>) => ({
  menu: [() => pictures.loadSheet('images/menu.webp', menu), ...soundLoads(sounds, soundTable).first],
  play: [
    () => pictures.loadPicture('background', 'images/background.webp'),
    () => pictures.loadPicture('hockey', 'images/hockey.webp'),
    () => pictures.loadSheet('images/play.webp', play),
    () => pictures.loadSheet('images/light.jpg', light),
    () => pictures.loadFont('goalcount', 'images/goalcount.png', goalcount),
  ],
  // Plays 4 seconds of a match invisibly, so that real play begins smoothly. A finger in the middle of the table makes
  // the paddle hit the puck.
  rehearsal: [rehearsal(game, 4, [{ second: 0, x: 360, y: 640 }])],
  // No screen waits until these sounds are loaded.
  effects: soundLoads(sounds, soundTable).effects,
  result: [
    () => pictures.loadSheet('images/pause.webp', pause),
    () => pictures.loadFont('finalscore', 'images/finalscore.webp', finalscore),
  ],
});

export const NEEDS: { [name in ScreenName]?: readonly string[] } = {
  Menu: ['menu'],
  '1Player': ['menu'],
  '2Player': ['menu'],
  Game: ['menu', 'play', 'rehearsal'],
};

/** The music is loaded only when the player turns it on, because few players do. */
export const loadMusic = ({ sounds }: Pick<Loading<World>, 'sounds'>) =>
  loadInTurn([soundLoads(sounds, soundTable).loops]);
