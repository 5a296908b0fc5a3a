import type { CupPlan } from '../../kits/event-sheet/cups/new-cup.ts';
import { soundButton } from '../../kits/event-sheet/cups/parts/corner.ts';
import { endFootballCup, topPoints } from '../../kits/event-sheet/cups/records.ts';
import { type Draw, newDraw } from '../../kits/event-sheet/cups/rules/draw.ts';
import { actionPrototype } from '../../kits/event-sheet/cups/screens/action-prototype.ts';
import { afterMatchScreen } from '../../kits/event-sheet/cups/screens/after-match.ts';
import { beforeMatch } from '../../kits/event-sheet/cups/screens/before-match.ts';
import { beforeMatchGroups } from '../../kits/event-sheet/cups/screens/before-match-groups.ts';
import { first } from '../../kits/event-sheet/cups/screens/first.ts';
import { gameOver } from '../../kits/event-sheet/cups/screens/game-over.ts';
import { interstitialScreen } from '../../kits/event-sheet/cups/screens/interstitial-screen.ts';
import { matchIntro as groupMatchIntro } from '../../kits/event-sheet/cups/screens/match-intro.ts';
import { leaguePlaces, pickLeague } from '../../kits/event-sheet/cups/screens/pick-league.ts';
import { teamPick } from '../../kits/event-sheet/cups/screens/team-pick.ts';
import { beginShootOut, newShootOut, type ShootOut } from '../../kits/event-sheet/cups/shoot-out/state.ts';
import { textOf } from '../../kits/event-sheet/documents/table.ts';
import { publishFunctions } from '../../kits/event-sheet/flow/functions.ts';
import { publish } from '../../platform/page-names.ts';
import { FILES, FONTS, KNOWN, NEEDS } from './assets.ts';
import type { LeagueCup } from './league-cup.ts';
import { afterMatch } from './rules/knockout.ts';
import { fullScreenButton } from './screens/full-screen.ts';
import { howToPlay } from './screens/how-to-play.ts';
import { interAd } from './screens/inter-ad.ts';
import { knockoutPhase } from './screens/knockout-phase.ts';
import { mainMenu } from './screens/main-menu.ts';
import { match } from './screens/match.ts';
import { matchIntro } from './screens/match-intro.ts';
import { results } from './screens/results.ts';
import { studioLogo } from './screens/studio-logo.ts';

type Own = Pick<LeagueCup, 'match' | 'matchFunctions' | 'draw' | 'pictures' | 'PRIVACY_POLICY'>;

const LEAGUES = ['eng', 'es', 'de', 'it', 'fr', 'br', 'mex', 'us', 'arg', 'ned', 'rus'];
const PEOPLE: Record<string, string> = { es: 'es', de: 'de', it: 'it', fr: 'fr', br: 'br', mex: 'es', arg: 'es' };
const THANKS = ['THANKS FOR PLAYING PENALTY LEAGUE!', 'THE PAPERS WILL WRITE', 'SOMETHING ELSE TOMORROW.'];

/** The first row has two leagues, and the third league has no button. A flag waves beside each button. */
const PLACES = leaguePlaces({ 0: [273, 112], 1: [513, 112], 2: undefined }).map((place) => ({
  ...place,
  x: { 150: 160, 650: 640 }[place.x] ?? place.x,
  flies: { x: -84, y: -6, angle: -34.4 },
}));

const SIGNS = {
  START: ['signstart', 150, 88],
  'CHANGE LEAGUE': ['signleague', 134, 70],
  'HOW TO PLAY': ['signhelp', 122, 66],
  'MAIN MENU': ['signhome', 122, 70],
  'MORE GAMES': ['signmore', 122, 66],
  NEXT: ['signnext', 122, 70],
  'NEXT >>': ['signnext', 122, 70],
} as const;

/** Rows of the credits in the table of the game's texts. */
const CREDITS = [21, 22];

const SCREENS: CupPlan<Own>['screens'] = {
  pickLeague(cup) {
    const screen = pickLeague(PLACES)(cup);
    fullScreenButton(screen);
    studioLogo(screen);
    cup.hostFrame.put(screen, { x: 177, y: 376, w: 613, h: 70 }, { y: 500 });
    return screen;
  },
  first,
  mainMenu,
  teamPick: teamPick(),
  beforeMatchGroups: beforeMatchGroups(),
  matchIntroV2: groupMatchIntro(),
  beforeMatch: beforeMatch('matchIntro'),
  matchIntro,
  ballFlight3: match,
  results,
  knockoutPhase,
  afterMatch: afterMatchScreen(({ state }) => afterMatch(state)),
  InterstitialScreen: interstitialScreen(THANKS),
  gameOver,
  interAd,
  actionPrototype: actionPrototype(),
};

export const plan: CupPlan<Own> = {
  counters: 14,
  asksToTurn: false,
  fonts: FONTS,
  known: KNOWN,
  first: 'pickLeague',
  choices: (cup) => ({
    intro: 'matchIntroV2',
    match: 'ballFlight3',
    teams: [...LEAGUES.map((league) => `teams_${league}`), 'teams_world'],
    people: [...LEAGUES, ''].map((league) => (PEOPLE[league] ? `surnames_${PEOPLE[league]}` : 'surnames')),
    corner: soundButton,
    howToPlay,
    signs: SIGNS,
    get credits() {
      const { gameTextArray, languageID } = cup.state;
      return CREDITS.flatMap((row) => textOf(gameTextArray, row, languageID).split('|'));
    },
    endCup: (won) => endFootballCup(cup, won),
    best: () => topPoints(cup),
  }),
  extend(cup, { pictures }) {
    const match = newShootOut();
    cup.choices.prepareMatch = () => beginShootOut(match);
    return {
      match,
      matchFunctions: { pointsUpdate: () => undefined, audienceJump: () => undefined },
      draw: newDraw(),
      pictures,
      PRIVACY_POLICY: '',
    };
  },
  publish(cup) {
    const { match, matchFunctions, draw } = cup;
    publish(cup, { Qorvela: 'qorvela', PRIVACY_POLICY: 'PRIVACY_POLICY' });
    publish(match, Object.keys(match) as (keyof ShootOut)[]);
    publishFunctions(matchFunctions);
    publish(draw, Object.keys(draw) as (keyof Draw)[]);
  },
  screens: SCREENS,
  ...FILES,
  needs: NEEDS,
};
