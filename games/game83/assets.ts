import type { LaterGroups } from '../../kits/event-sheet/later.ts';
import { loadEffects, loadLoops } from '../../kits/event-sheet/services/sound-files.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import { type Load, loadInTurn } from '../../platform/loading.ts';
import finalscore from './assets/tables/finalscore.json';
import goalcount from './assets/tables/goalcount.json';
import light from './assets/tables/light.json';
import loader from './assets/tables/loader.json';
import menu from './assets/tables/menu.json';
import pieces from './assets/tables/pieces.json';
import play from './assets/tables/play.json';
import soundTable from './assets/tables/sounds.json';

/** What the loading screen shows. */
export const loadFirst = ({ pictures }: Services): Load[][] => [
  [
    () => pictures.loadPicture('room', 'images/room.jpg'),
    () => pictures.loadPicture('bgmenu', 'images/bgmenu.webp'),
    () => pictures.loadSheet('images/loader.png', loader),
  ],
];

/** Everything else but the music. */
export const loadRest = ({ pictures, sounds }: Services): LaterGroups => ({
  play: [
    () => pictures.loadSheet('images/menu.png', menu),
    () => pictures.loadSheet('images/play.png', play),
    () => pictures.loadSheet('images/pieces.png', pieces),
    () => pictures.loadSheet('images/light.jpg', light),
    () => pictures.loadPicture('background', 'images/background.webp'),
    () => pictures.loadPicture('hockey', 'images/hockey.jpg'),
    () => pictures.loadFont('goalcount', 'images/goalcount.png', goalcount),
    () => pictures.loadFont('finalscore', 'images/finalscore.png', finalscore),
  ],
  effects: loadEffects(sounds, soundTable),
});

export const loadMusic = ({ sounds }: Services) => loadInTurn([loadLoops(sounds, soundTable)]);
