import type { Fonts } from '../../kits/event-sheet/cups/cup.ts';
import { cupFiles, cupNeeds, places, sheets } from '../../kits/event-sheet/cups/files.ts';
import gametext from './assets/gametext.json';
import phrases from './assets/phrases.json';
import bigtext from './assets/tables/bigtext.json';
import court from './assets/tables/court.json';
import cup from './assets/tables/cup.json';
import logos from './assets/tables/logos.json';
import menu from './assets/tables/menu.json';
import menus from './assets/tables/menus.json';
import play from './assets/tables/play.json';
import sounds from './assets/tables/sounds.json';
import titletext from './assets/tables/titletext.json';
import teamcolours from './assets/teamcolours.json';
import teams from './assets/teams_fake.json';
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
    cup: [sheets({ cup, logos })],
    match: [places({ sky: 'sky' }), sheets({ court, play })],
  },
});

export const NEEDS = cupNeeds('matchBasket', { pickLeague: ['titles'], prerollAd: ['titles'] });
