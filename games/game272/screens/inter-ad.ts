import { endCup, say, teamName } from '../../../kits/event-sheet/cups/cup.ts';
import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { teamHero } from '../../../kits/event-sheet/cups/parts/team-hero.ts';
import { interAd as advertScreen } from '../../../kits/event-sheet/cups/screens/inter-ad.ts';
import type { LeagueCup } from '../league-cup.ts';
import { afterMatch, closeMatch } from '../rules/knockout.ts';

const advert = advertScreen({ next: ({ state }) => afterMatch(state) });

/** Shows an advert and the score after each match. A player who is out can still see how the cup ends. */
export function interAd(cup: LeagueCup): CupScreen {
  const { state } = cup;
  if (closeMatch(state)) endCup(cup, false);
  const screen = advert(cup);
  const isHome = state.areWeHostsLocal === 1;
  const score = isHome ? [state.ourGoals, state.opponentGoals] : [state.opponentGoals, state.ourGoals];
  const hasWon = state.ourGoals > state.opponentGoals;
  const layer = screen.layer('result');
  screen.enlarge(600, layer);
  layer.picture('panel', 400, 266, 560, 244);
  teamHero(screen, layer, hasWon, 212, 370);
  screen.write(layer, 'titletext', 452, 184, 'FINAL RESULT:', { scale: 0.5 });
  screen.write(layer, 'titletext', 452, 238, score.join(':'), { scale: 1.4 });
  const sides = isHome ? [state.myTeamID, state.myOpponentId] : [state.myOpponentId, state.myTeamID];
  const pair = sides.map((team) => teamName(cup, team)).join(' - ');
  screen.write(layer, 'bigtext', 452, 296, () => pair, { scale: 0.8, most: 330 });
  const total = () => `${say(cup, 'TOTAL POINTS IN THIS CUP:')} ${state.totalPointsInTheCup}`;
  screen.write(layer, 'bigtext', 452, 334, total, { scale: 0.66, most: 330 });
  // The score replaces the waiting text when the button to the next screen appears.
  const next = screen.buttons[0]!;
  screen.rule(() => {
    layer.visible = next.at.y > 0;
  });
  cup.hostFrame.put(screen, { x: 25, y: 25, w: 474, h: 374 }, { x: -600 });
  return screen;
}
