import type { CupPlan } from '../../kits/event-sheet/cups/new-cup.ts';
import { soundButton } from '../../kits/event-sheet/cups/parts/corner.ts';
import { endFootballCup, topPoints } from '../../kits/event-sheet/cups/records.ts';
import { type Draw, newDraw } from '../../kits/event-sheet/cups/rules/draw.ts';
import { kitColours } from '../../kits/event-sheet/cups/rules/kit-colours.ts';
import { matchKits } from '../../kits/event-sheet/cups/rules/match-kits.ts';
import { afterMatch } from '../../kits/event-sheet/cups/rules/next-screen.ts';
import { actionPrototype } from '../../kits/event-sheet/cups/screens/action-prototype.ts';
import { afterMatchScreen } from '../../kits/event-sheet/cups/screens/after-match.ts';
import { beforeMatch } from '../../kits/event-sheet/cups/screens/before-match.ts';
import { beforeMatchGroups } from '../../kits/event-sheet/cups/screens/before-match-groups.ts';
import { first } from '../../kits/event-sheet/cups/screens/first.ts';
import { gameOver } from '../../kits/event-sheet/cups/screens/game-over.ts';
import { interAd } from '../../kits/event-sheet/cups/screens/inter-ad.ts';
import { interstitialScreen } from '../../kits/event-sheet/cups/screens/interstitial-screen.ts';
import { knockoutPhase } from '../../kits/event-sheet/cups/screens/knockout-phase.ts';
import { mainMenu } from '../../kits/event-sheet/cups/screens/main-menu.ts';
import { matchIntro } from '../../kits/event-sheet/cups/screens/match-intro.ts';
import { leaguePlaces, pickLeague } from '../../kits/event-sheet/cups/screens/pick-league.ts';
import { results } from '../../kits/event-sheet/cups/screens/results.ts';
import { teamPick } from '../../kits/event-sheet/cups/screens/team-pick.ts';
import { beginShootOut, newShootOut, type ShootOut } from '../../kits/event-sheet/cups/shoot-out/state.ts';
import { publishFunctions } from '../../kits/event-sheet/flow/functions.ts';
import { publish } from '../../platform/page-names.ts';
import { FILES, FONTS, KNOWN, NEEDS } from './assets.ts';
import { Patterns } from './patterns.ts';
import { howToPlay } from './screens/how-to-play.ts';
import { match, type PenaltyCup, skipAd } from './screens/match.ts';
import { menuPicture } from './screens/menu-picture.ts';

const LEAGUES = ['eng', 'es', 'de', 'it', 'fr', 'br', 'mex', 'us', 'arg', 'ned', 'rus'];
const PEOPLE: Record<string, string> = { es: 'es', de: 'de', it: 'it', fr: 'fr', br: 'br', mex: 'es', arg: 'es' };
const THANKS = ['THANKS FOR PLAYING PENALTY CUP!', 'WE HOPE THAT YOUR KEEPER HAS', 'FORGIVEN YOU BY NOW.'];

type Match = Pick<PenaltyCup, 'match' | 'matchFunctions'> & { draw: Draw };

export const plan: CupPlan<Match> = {
  counters: 14,
  fonts: FONTS,
  known: KNOWN,
  first: 'pickLeague',
  choices: (cup) => ({
    intro: 'matchIntroV2',
    match: 'ballFlight3',
    teams: [...LEAGUES.map((league) => `teams_${league}2`), 'teams_world'],
    people: [...LEAGUES, ''].map((league) => (PEOPLE[league] ? `surnames_${PEOPLE[league]}` : 'surnames')),
    corner: soundButton,
    howToPlay,
    credits: ['PENALTY CUP', 'GAME, PICTURES AND SOUNDS', 'MADE FOR THIS COLLECTION', 'LETTERING: LILITA ONE'],
    endCup: (won) => endFootballCup(cup, won),
    best: () => topPoints(cup),
  }),
  extend(cup, { pictures }) {
    const patterns = new Patterns(pictures);
    const match = newShootOut();
    cup.choices.prepareMatch = () => {
      beginShootOut(match);
      for (const kit of matchKits(cup)) patterns.load(kitColours(cup.state, kit).pattern);
    };
    return {
      match,
      matchFunctions: { pointsUpdate: () => undefined, audienceJump: () => undefined, skipAd: () => skipAd({ cup }) },
      draw: newDraw(),
    };
  },
  publish({ match, matchFunctions, draw }) {
    publish(match, Object.keys(match) as (keyof ShootOut)[]);
    publishFunctions(matchFunctions);
    publish(draw, Object.keys(draw) as (keyof Draw)[]);
  },
  screens: {
    // The first row has two leagues. The third league has no button.
    pickLeague: pickLeague(leaguePlaces({ 0: [276, 112], 1: [526, 112], 2: undefined })),
    first,
    mainMenu: mainMenu(menuPicture),
    teamPick: teamPick(),
    beforeMatchGroups: beforeMatchGroups(),
    matchIntroV2: matchIntro(),
    ballFlight3: match,
    knockoutPhase: knockoutPhase(),
    gameOver,
    interAd: interAd({ next: ({ state }) => afterMatch(state), text: 'THANKS FOR PLAYING!' }),
    // Screens of a cup without groups. Only scripts of the page can open them.
    beforeMatch: beforeMatch('matchIntroV2'),
    results,
    afterMatch: afterMatchScreen(({ state }) => afterMatch(state)),
    InterstitialScreen: interstitialScreen(THANKS),
    actionPrototype: actionPrototype(),
  },
  ...FILES,
  needs: NEEDS,
};
