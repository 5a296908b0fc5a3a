import type { Fonts } from '../../kits/event-sheet/cups/cup.ts';
import { cupFiles, cupNeeds, places, sheets } from '../../kits/event-sheet/cups/files.ts';
import gametext from './assets/gametext.json';
import phrases from './assets/phrases.json';
import bigtext from './assets/tables/bigtext.json';
import cup from './assets/tables/cup.json';
import defender from './assets/tables/defender.json';
import defenderstripes from './assets/tables/defenderstripes.json';
import goal from './assets/tables/goal.json';
import match from './assets/tables/match.json';
import menu from './assets/tables/menu.json';
import menus from './assets/tables/menus.json';
import shooter from './assets/tables/shooter.json';
import shooterstripes from './assets/tables/shooterstripes.json';
import sounds from './assets/tables/sounds.json';
import talltree from './assets/tables/talltree.json';
import titletext from './assets/tables/titletext.json';
import teamcolours from './assets/teamcolours.json';
import teams from './assets/teams_world.json';
import trophy_room from './assets/trophy_room.json';

/** The game has no newspapers, so no text uses the font of headlines. */
export const FONTS: Fonts = { bigtext, titletext, headline: bigtext };

/** Tables that the game uses if the data files can't be loaded. */
export const KNOWN = { teams, teamcolours, gametext, phrases, trophy_room };

export const FILES = cupFiles({
  fonts: FONTS,
  sounds,
  first: sheets({ menus, menu }),
  titlesLater: true,
  later: {
    cup: [sheets({ cup })],
    match: [
      places({ stadium: 'stadium' }),
      sheets({ match, goal, shooter, shooterstripes, defender, defenderstripes }),
    ],
    tree: [sheets({ talltree })],
    tall: [places({ stadiumtall: 'stadium-tall' })],
  },
});

export const NEEDS = cupNeeds('goalkeeperAction', { pickLeague: ['titles'], knockoutPhase: ['titles', 'cup', 'tree'] });
