import type { Fonts } from '../../kits/event-sheet/cups/cup.ts';
import type { LaterGroups } from '../../kits/event-sheet/later.ts';
import { loadEffects, loadLoops } from '../../kits/event-sheet/services/sound-files.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import type { Load } from '../../platform/loading.ts';
import gametext from './assets/gametext.json';
import phrases from './assets/phrases.json';
import bigtext from './assets/tables/bigtext.json';
import court from './assets/tables/court.json';
import cup from './assets/tables/cup.json';
import logos from './assets/tables/logos.json';
import menu from './assets/tables/menu.json';
import play from './assets/tables/play.json';
import soundTable from './assets/tables/sounds.json';
import titletext from './assets/tables/titletext.json';
import teamcolours from './assets/teamcolours.json';
import teams from './assets/teams_fake.json';
import trophies from './assets/trophy_room.json';

export const FONTS: Fonts = { bigtext, titletext, headline: bigtext };

/** For when the data files fail. */
export const KNOWN = {
  teamsArray: teams,
  teamColoursArray: teamcolours,
  gameTextArray: gametext,
  phrasesArray: phrases,
  trophyRoomArray: trophies,
};

/** What the first screens show. */
export const loadFirst = ({ pictures }: Services): Load[] => [
  () => pictures.loadPicture('ground', 'images/ground.jpg'),
  () => pictures.loadSheet('images/cup.webp', cup),
  () => pictures.loadSheet('images/menu.webp', menu),
  () => pictures.loadFont('bigtext', 'images/bigtext.webp', bigtext),
  () => pictures.loadFont('titletext', 'images/titletext.webp', titletext),
];

export const loadRest = ({ pictures, sounds }: Services): LaterGroups => ({
  logos: [() => pictures.loadSheet('images/logos.webp', logos)],
  effects: loadEffects(sounds, soundTable),
  match: [
    () => pictures.loadPicture('sky', 'images/sky.jpg'),
    () => pictures.loadSheet('images/court.webp', court),
    () => pictures.loadSheet('images/play.webp', play),
  ],
  music: loadLoops(sounds, soundTable),
});
