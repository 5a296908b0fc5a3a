import type { LaterGroups } from '../../kits/event-sheet/later.ts';
import { loadEffects, loadLoops } from '../../kits/event-sheet/services/sound-files.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import type { Load } from '../../platform/loading.ts';
import bigtext from './assets/tables/bigtext.json';
import bigtextdark from './assets/tables/bigtextdark.json';
import level from './assets/tables/level.json';
import menu from './assets/tables/menu.json';
import monsters from './assets/tables/monsters.json';
import soundTable from './assets/tables/sounds.json';
import striker from './assets/tables/striker.json';
import things from './assets/tables/things.json';
import titletext from './assets/tables/titletext.json';

/** What the first screen shows. */
export const loadFirst = ({ pictures }: Services): Load[] => [
  () => pictures.loadSheet('images/menu.webp', menu),
  () => pictures.loadFont('bigtext', 'images/bigtext.webp', bigtext),
];

/** What menu and levels need. */
export const loadRest = ({ pictures, sounds }: Services): LaterGroups => ({
  level: [
    () => pictures.loadSheet('images/monsters.webp', monsters),
    () => pictures.loadFont('titletext', 'images/titletext.webp', titletext),
    () => pictures.loadSheet('images/level.webp', level),
    () => pictures.loadSheet('images/things.webp', things),
    () => pictures.loadSheet('images/striker.webp', striker),
    () => pictures.loadFont('bigtextdark', 'images/bigtextdark.webp', bigtextdark),
  ],
  effects: loadEffects(sounds, soundTable),
});

/** It sets in when it is there. */
export const loadMusic = ({ sounds }: Services): Load[] => loadLoops(sounds, soundTable);
