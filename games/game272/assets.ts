import type { Fonts } from '../../kits/event-sheet/cups/cup.ts';
import { cupFiles, cupNeeds, font, places, sheets } from '../../kits/event-sheet/cups/files.ts';
import gametext from './assets/gametext.json';
import phrases from './assets/phrases.json';
import bigtext from './assets/tables/bigtext.json';
import cup from './assets/tables/cup.json';
import headline from './assets/tables/headline.json';
import heroes from './assets/tables/heroes.json';
import keeper from './assets/tables/keeper.json';
import keepershirt from './assets/tables/keepershirt.json';
import match from './assets/tables/match.json';
import menu from './assets/tables/menu.json';
import menus from './assets/tables/menus.json';
import papers from './assets/tables/papers.json';
import sounds from './assets/tables/sounds.json';
import talltree from './assets/tables/talltree.json';
import titletext from './assets/tables/titletext.json';
import teamcolours from './assets/teamcolours.json';
import teams from './assets/teams_world.json';
import trophy_room from './assets/trophy_room.json';

export const FONTS: Fonts = { bigtext, titletext, headline };

/** Tables that the game uses if the data files can't be loaded. */
export const KNOWN = { teams, teamcolours, gametext, phrases, trophy_room };

export const FILES = cupFiles({
  fonts: FONTS,
  sounds,
  first: sheets({ menus }),
  later: {
    menu: [sheets({ menu })],
    cup: [sheets({ cup })],
    tree: [sheets({ talltree })],
    match: [places({ meadow: 'meadow' }), sheets({ match, keeper, keepershirt })],
    heroes: [sheets({ heroes })],
    papers: [sheets({ papers }), font('headline', FONTS), places({ meadowtall: 'meadow-tall' })],
  },
});

export const NEEDS = cupNeeds('ballFlight3', {
  mainMenu: ['menu'],
  knockoutPhase: ['titles', 'cup', 'tree'],
  beforeMatch: ['cup', 'papers'],
  matchIntro: ['cup', 'match'],
  results: ['cup', 'papers', 'heroes'],
  interAd: ['cup', 'heroes'],
  gameOver: ['cup', 'heroes'],
});
