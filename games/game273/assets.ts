import type { LaterGroups } from '../../kits/event-sheet/later.ts';
import { loadEffects, loadLoops } from '../../kits/event-sheet/services/sound-files.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import type { Load } from '../../platform/loading.ts';
import balls from './assets/tables/balls.json';
import effects from './assets/tables/effects.json';
import light from './assets/tables/light.json';
import menu from './assets/tables/menu.json';
import play from './assets/tables/play.json';
import sfachievement from './assets/tables/sfachievement.json';
import sfhighscore from './assets/tables/sfhighscore.json';
import sfscore from './assets/tables/sfscore.json';
import shelf from './assets/tables/shelf.json';
import shop from './assets/tables/shop.json';
import soundTable from './assets/tables/sounds.json';

/** What the menu shows. */
export const loadMenu = ({ pictures }: Services): Load[] => [
  () => pictures.loadSheet('images/menu.webp', menu),
  () => pictures.loadSheet('images/balls.webp', balls),
  () => pictures.loadSheet('images/light.webp', light),
  () => pictures.loadFont('sfhighscore', 'images/sfhighscore.webp', sfhighscore),
];

/** All else, in the order in which a player may come to it. */
export const loadRest = ({ pictures, sounds }: Services): LaterGroups => ({
  play: [
    () => pictures.loadSheet('images/play.webp', play),
    () => pictures.loadFont('sfscore', 'images/sfscore.webp', sfscore),
  ],
  effects: loadEffects(sounds, soundTable),
  shelves: [
    () => pictures.loadSheet('images/effects.webp', effects),
    () => pictures.loadSheet('images/shelf.webp', shelf),
    () => pictures.loadSheet('images/shop.webp', shop),
    () => pictures.loadFont('sfachievement', 'images/sfachievement.png', sfachievement),
  ],
  music: loadLoops(sounds, soundTable),
});
