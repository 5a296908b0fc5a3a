import { soundLoads } from '../../kits/event-sheet/services/sound-files.ts';
import type { Loading } from '../../kits/event-sheet/start.ts';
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
import { game } from './screens/game.ts';
import type { World } from './world.ts';

/** Pictures of the menu, and sounds of its buttons. */
export const loadMenu = ({ pictures, sounds, world, seen }: Loading<World>): Load[][] => [
  [
    () => world.stadium.load(seen),
    () => pictures.loadSheet('images/menu.webp', menu),
    () => pictures.loadSheet('images/balls.webp', balls),
    () => pictures.loadSheet('images/light.webp', light),
    () => pictures.loadFont('sfhighscore', 'images/sfhighscore.webp', sfhighscore),
    ...soundLoads(sounds, soundTable).first,
  ],
];

/** All other files, in the order in which the player may need them. */
export const loadLater = ({ pictures, sounds, rehearsal, world: { stadium } }: Loading<World>) => ({
  play: [
    () => pictures.loadSheet('images/play.webp', play),
    () => pictures.loadFont('sfscore', 'images/sfscore.webp', sfscore),
  ],
  rehearsal: [
    // The rehearsal uses the stadium of the real game, because its pictures are already loaded.
    rehearsal((world) => game({ ...world, stadium }), 3, [
      { second: 0, x: 360, y: 641 },
      { second: 0.5, x: 418, y: 1080 },
    ]),
  ],
  effects: soundLoads(sounds, soundTable).effects,
  shelves: [
    () => pictures.loadSheet('images/effects.webp', effects),
    () => pictures.loadSheet('images/shelf.webp', shelf),
    () => pictures.loadSheet('images/shop.webp', shop),
    () => pictures.loadFont('sfachievement', 'images/sfachievement.png', sfachievement),
  ],
  music: soundLoads(sounds, soundTable).loops,
});
