import type { CupPlan } from '../../kits/event-sheet/cups/new-cup.ts';
import { soundButton } from '../../kits/event-sheet/cups/parts/corner.ts';
import { actionPrototype } from '../../kits/event-sheet/cups/screens/action-prototype.ts';
import { first } from '../../kits/event-sheet/cups/screens/first.ts';
import { publish } from '../../platform/page-names.ts';
import { FILES, FONTS, KNOWN, NEEDS } from './assets.ts';
import { Creatures } from './creatures.ts';
import { Purse } from './rules/purse.ts';
import { beginRound, bestResult, COUNTERS } from './rules/records.ts';
import { hoopsFunctions } from './rules/result.ts';
import { leagues } from './screens/banner.ts';
import { gameOver } from './screens/game-over.ts';
import { beforeMatchGroups } from './screens/group-table.ts';
import { howToPlay } from './screens/how-to-play.ts';
import { knockoutPhase } from './screens/knockout.ts';
import { mainMenu } from './screens/main-menu.ts';
import { match } from './screens/match.ts';
import { matchIntroBasket } from './screens/match-intro.ts';
import { prerollAd } from './screens/preroll-ad.ts';
import { teamPick } from './screens/team-pick.ts';
import { type Hoops, type HoopsCup, newHoops, type Own } from './world.ts';

const LEAGUES = 12;
const STARTS = 'bootupsCountBasket';
/** A press of a button in a test match gives ten points, which aren't added to the score of the cup. */
const TEST = { worth: 10, counts: false };

export const plan: CupPlan<Own> = {
  counters: 8,
  skipsGroups: true,
  languages: { sr: 3 },
  fonts: FONTS,
  known: KNOWN,
  first: 'first',
  choices: (cup) => ({
    intro: 'matchIntroBasket',
    match: 'matchBasket',
    teams: Array(LEAGUES).fill('teams_fake'),
    people: [],
    hasPapers: false,
    hasSdk: true,
    corner: soundButton,
    prepareMatch: () => beginRound(cup),
    howToPlay: howToPlay(() => (cup as HoopsCup).creatures),
    credits: ['CREATURE HOOPS', 'GAME, PICTURES AND SOUNDS', 'MADE FOR THIS COLLECTION', 'LETTERING: LILITA ONE'],
    endCup(won) {
      if (won) cup.functions.updateHistory(COUNTERS.cups, 1, 'add');
    },
    best: () => bestResult(cup),
  }),
  extend(cup, { pictures, store }) {
    const { state, functions } = cup;
    const hoops = newHoops();
    hoops.bootupsCountBasket = (Number(store.read(STARTS)) || 0) + 1;
    store.write(STARTS, String(hoops.bootupsCountBasket));
    Object.assign(state, { leagueNum: 0, teamNameLength: 15 });
    Object.assign(functions, hoopsFunctions(cup, hoops));
    const purse = new Purse(cup, hoops);
    purse.read();
    return { hoops, purse, pictures, creatures: new Creatures(pictures) };
  },
  publish(cup) {
    const { hoops, state } = cup;
    publish(cup, { Qorvela: 'qorvela' });
    publish(hoops, Object.keys(hoops) as (keyof Hoops)[]);
    publish(state, { SOUND_STATUS: 'soundStatus' });
  },
  screens: {
    pickLeague: leagues,
    first,
    prerollAd,
    mainMenu,
    teamPick,
    beforeMatchGroups,
    matchIntroBasket,
    matchBasket: match,
    knockoutPhase,
    gameOver,
    actionPrototype: actionPrototype(TEST),
    actionPS: actionPrototype({ ...TEST, name: 'actionPS' }),
  },
  ...FILES,
  needs: NEEDS,
};
