import type { Fonts } from '../../kits/event-sheet/cups/cup.ts';
import type { LaterGroups } from '../../kits/event-sheet/later.ts';
import { loadEffects, loadLoops } from '../../kits/event-sheet/services/sound-files.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import type { Load } from '../../platform/loading.ts';
import gametext from './assets/gametext.json';
import phrases from './assets/phrases.json';
import bigtext from './assets/tables/bigtext.json';
import cup from './assets/tables/cup.json';
import defender from './assets/tables/defender.json';
import defenderstripes from './assets/tables/defenderstripes.json';
import goal from './assets/tables/goal.json';
import match from './assets/tables/match.json';
import menu from './assets/tables/menu.json';
import shooter from './assets/tables/shooter.json';
import shooterstripes from './assets/tables/shooterstripes.json';
import soundTable from './assets/tables/sounds.json';
import titletext from './assets/tables/titletext.json';
import teamcolours from './assets/teamcolours.json';
import teams from './assets/teams_world.json';
import trophies from './assets/trophy_room.json';

/** The game has no papers: no text asks for their letters. */
export const FONTS: Fonts = { bigtext, titletext, headline: bigtext };

/** Without its data files the game is played with the teams of the world cup. */
export const KNOWN = {
  teamsArray: teams,
  teamColoursArray: teamcolours,
  gameTextArray: gametext,
  phrasesArray: phrases,
  trophyRoomArray: trophies,
};

/** What the screens around a match show. */
export const loadFirst = ({ pictures }: Services): Load[] => [
  () => pictures.loadPicture('ground', 'images/ground.jpg'),
  () => pictures.loadSheet('images/cup.webp', cup),
  () => pictures.loadSheet('images/menu.webp', menu),
  () => pictures.loadFont('bigtext', 'images/bigtext.webp', bigtext),
  () => pictures.loadFont('titletext', 'images/titletext.webp', titletext),
];

export const loadRest = ({ pictures, sounds }: Services): LaterGroups => ({
  signs: [() => pictures.loadSheet('images/match.webp', match)],
  effects: loadEffects(sounds, soundTable),
  match: [
    () => pictures.loadPicture('stadium', 'images/stadium.jpg'),
    () => pictures.loadSheet('images/goal.webp', goal),
    () => pictures.loadSheet('images/shooter.webp', shooter),
    () => pictures.loadSheet('images/shooterstripes.webp', shooterstripes),
    () => pictures.loadSheet('images/defender.webp', defender),
    () => pictures.loadSheet('images/defenderstripes.webp', defenderstripes),
  ],
  music: loadLoops(sounds, soundTable),
  tall: [() => pictures.loadPicture('stadiumtall', 'images/stadium-tall.jpg')],
});
