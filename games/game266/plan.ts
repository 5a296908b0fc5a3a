import type { Cup } from '../../kits/event-sheet/cups/cup.ts';
import type { CupPlan } from '../../kits/event-sheet/cups/new-cup.ts';
import { settingsButton } from '../../kits/event-sheet/cups/parts/corner.ts';
import { endFootballCup, topPoints } from '../../kits/event-sheet/cups/records.ts';
import { afterMatch } from '../../kits/event-sheet/cups/rules/next-screen.ts';
import { actionPrototype } from '../../kits/event-sheet/cups/screens/action-prototype.ts';
import { beforeMatchGroups } from '../../kits/event-sheet/cups/screens/before-match-groups.ts';
import { first } from '../../kits/event-sheet/cups/screens/first.ts';
import { gameOver } from '../../kits/event-sheet/cups/screens/game-over.ts';
import { interAd } from '../../kits/event-sheet/cups/screens/inter-ad.ts';
import { knockoutPhase } from '../../kits/event-sheet/cups/screens/knockout-phase.ts';
import { mainMenu } from '../../kits/event-sheet/cups/screens/main-menu.ts';
import { matchIntro } from '../../kits/event-sheet/cups/screens/match-intro.ts';
import { leaguePlaces, pickLeague } from '../../kits/event-sheet/cups/screens/pick-league.ts';
import { teamPick } from '../../kits/event-sheet/cups/screens/team-pick.ts';
import { publish } from '../../platform/page-names.ts';
import { FILES, FONTS, KNOWN, NEEDS } from './assets.ts';
import { TALL_TREE } from './rules/tall-tree.ts';
import { howToPlay } from './screens/how-to-play.ts';
import { goalkeeperAction } from './screens/match.ts';
import { menuPicture } from './screens/menu-picture.ts';
import { Target, targetSetting } from './target.ts';
import type { Own, World } from './world.ts';

const LEAGUES = ['eng', 'es', 'de', 'it', 'fr', 'br', 'mex', 'us', 'arg', 'ned', 'rus', 'world'];
const PEOPLE: Record<string, string> = { es: 'es', de: 'de', it: 'it', fr: 'fr', br: 'br', mex: 'es', arg: 'es' };

/** Shows an advert of the host. If it has none, the distribution SDK shows one. */
function showAdvert({ adverts, qorvela }: Cup): void {
  if (!adverts.showInterstitial()) qorvela.ShowAd();
}

export const plan: CupPlan<Own> = {
  counters: 14,
  skipsGroups: true,
  fonts: FONTS,
  known: KNOWN,
  first: 'first',
  choices: (cup) => ({
    intro: 'matchIntroV2',
    match: 'goalkeeperAction',
    teams: LEAGUES.map((league) => `teams_${league}`),
    people: LEAGUES.map((league) => (PEOPLE[league] ? `surnames_${PEOPLE[league]}` : 'surnames')),
    corner: (screen) => settingsButton(screen, [targetSetting(screen.cup as World)]),
    howToPlay,
    credits: [
      'GOALKEEPER CAREER 1.4',
      'GAME, PICTURES AND SOUNDS',
      'MADE FOR THIS COLLECTION',
      'LETTERING: LILITA ONE',
    ],
    isKeeper: true,
    hasPapers: false,
    hasSdk: true,
    endCup: (won) => endFootballCup(cup, won),
    best: () => topPoints(cup),
  }),
  extend(cup, { pictures }) {
    cup.functions.showInterstitial = () => showAdvert(cup);
    return {
      target: new Target(cup.store),
      loadPicture: (name, address) => void pictures.loadPicture(name, address),
    };
  },
  publish: (cup) => publish(cup, { Qorvela: 'qorvela' }),
  screens: {
    first,
    pickLeague: pickLeague(leaguePlaces()),
    mainMenu: mainMenu(menuPicture),
    teamPick: teamPick(),
    beforeMatchGroups: beforeMatchGroups(),
    matchIntroV2: matchIntro(),
    goalkeeperAction,
    knockoutPhase: knockoutPhase({ tall: TALL_TREE }),
    gameOver,
    interAd: interAd({ next: ({ state }) => afterMatch(state) }),
    actionPrototype: actionPrototype(),
  },
  ...FILES,
  needs: NEEDS,
};
