import type { Fonts } from '../../kits/event-sheet/cups/cup.ts';
import type { LaterGroups } from '../../kits/event-sheet/later.ts';
import { loadEffects, loadLoops } from '../../kits/event-sheet/services/sound-files.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import type { Load } from '../../platform/loading.ts';
import gametext from './assets/gametext.json';
import phrases from './assets/phrases.json';
import bigtext from './assets/tables/bigtext.json';
import cup from './assets/tables/cup.json';
import headline from './assets/tables/headline.json';
import keeper from './assets/tables/keeper.json';
import keepershirt from './assets/tables/keepershirt.json';
import match from './assets/tables/match.json';
import menu from './assets/tables/menu.json';
import papers from './assets/tables/papers.json';
import soundTable from './assets/tables/sounds.json';
import titletext from './assets/tables/titletext.json';
import teamcolours from './assets/teamcolours.json';
import teams from './assets/teams_world.json';
import trophies from './assets/trophy_room.json';

export const FONTS: Fonts = { bigtext, titletext, headline };

/** Without its data files the game is played with the teams of the world cup. */
export const KNOWN = {
  teamsArray: teams,
  teamColoursArray: teamcolours,
  gameTextArray: gametext,
  phrasesArray: phrases,
  trophyRoomArray: trophies,
};

/** What the first screen shows, and the buttons of all others. */
export const loadFirst = ({ pictures }: Services): Load[] => [
  () => pictures.loadPicture('ground', 'images/ground.jpg'),
  () => pictures.loadSheet('images/cup.webp', cup),
  () => pictures.loadSheet('images/menu.webp', menu),
  () => pictures.loadFont('bigtext', 'images/bigtext.webp', bigtext),
  () => pictures.loadFont('titletext', 'images/titletext.webp', titletext),
];

export const loadRest = ({ pictures, sounds }: Services): LaterGroups => ({
  effects: loadEffects(sounds, soundTable),
  match: [
    () => pictures.loadPicture('meadow', 'images/meadow.jpg'),
    () => pictures.loadSheet('images/match.webp', match),
    () => pictures.loadSheet('images/keeper.webp', keeper),
    () => pictures.loadSheet('images/keepershirt.webp', keepershirt),
    () => pictures.loadSheet('images/papers.webp', papers),
    () => pictures.loadFont('headline', 'images/headline.webp', headline),
    () => pictures.loadPicture('meadowtall', 'images/meadow-tall.jpg'),
  ],
  music: loadLoops(sounds, soundTable),
});
