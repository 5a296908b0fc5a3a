import { soundLoads } from '../../kits/event-sheet/services/sound-files.ts';
import type { Loading } from '../../kits/event-sheet/start.ts';
import { loadText } from '../../platform/images.ts';
import type { Load } from '../../platform/loading.ts';
import bigtext from './assets/tables/bigtext.json';
import bigtextdark from './assets/tables/bigtextdark.json';
import levelTable from './assets/tables/level.json';
import menu from './assets/tables/menu.json';
import monsters from './assets/tables/monsters.json';
import soundTable from './assets/tables/sounds.json';
import striker from './assets/tables/striker.json';
import struck from './assets/tables/struck.json';
import things from './assets/tables/things.json';
import title from './assets/tables/title.json';
import titletext from './assets/tables/titletext.json';
import { KINDS, SENDS } from './rules/levels.ts';
import { level } from './screens/level.ts';
import { gameTextArray } from './texts.ts';
import type { ScreenName, World } from './world.ts';

/** Pictures of the first screen. */
export const loadFirst = ({ pictures, world, seen }: Loading<World>): Load[][] => [
  [
    () => world.ground.load(seen),
    () => pictures.loadSheet('images/title.webp', title),
    () => pictures.loadFont('bigtext', 'images/bigtext.webp', bigtext),
  ],
];

/** Loads tables that a host may have put beside the page. The game has its own tables, so no level waits for these. */
async function loadTables(): Promise<void> {
  for (const [name, table] of Object.entries({ levels: SENDS, enemies: KINDS, gametext: gameTextArray }))
    void loadText(`${name}.json`, 1).then((text) => text && table.load(text));
}

export const loadLater = ({ pictures, sounds, world: { ground }, rehearsal }: Loading<World>) => ({
  menu: [
    ...soundLoads(sounds, soundTable).first,
    () => pictures.loadSheet('images/menu.webp', menu),
    () => pictures.loadSheet('images/monsters.webp', monsters),
    () => pictures.loadFont('titletext', 'images/titletext.webp', titletext),
  ],
  level: [
    loadTables,
    () => pictures.loadFont('bigtextdark', 'images/bigtextdark.webp', bigtextdark),
    () => pictures.loadSheet('images/level.webp', levelTable),
    () => pictures.loadSheet('images/striker.webp', striker),
    () => pictures.loadSheet('images/things.webp', things),
    () => pictures.loadSheet('images/struck.webp', struck),
  ],
  rehearsal: [
    rehearsal(
      (world) => {
        world.globals.levelToPlay = 4;
        return level({ ...world, ground });
      },
      5,
      [{ second: 2.5, x: 225, y: 200 }],
    ),
  ],
  // These sounds can load while the level is announced.
  effects: soundLoads(sounds, soundTable).effects,
  music: soundLoads(sounds, soundTable).loops,
});

/** The groups of files that must be loaded before a screen is built. */
export const NEEDS = {
  main_menu: ['menu'],
  level: ['menu', 'level', 'rehearsal'],
} satisfies { [name in ScreenName]?: readonly string[] };
