import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { interAd as advertScreen } from '../../../kits/event-sheet/cups/screens/inter-ad.ts';
import type { LeagueCup } from '../league-cup.ts';
import { afterMatch, closeMatch } from '../rules/knockout.ts';
import { pairHeading } from './pair-heading.ts';

const advert = advertScreen({ next: ({ state }) => afterMatch(state) });

/** An advert after each match, while its score goes to the round. Who is out can still see how the cup ends. */
export function interAd(cup: LeagueCup): CupScreen {
  const { state } = cup;
  if (closeMatch(state) && !cup.isOver) {
    cup.choices.endCup(false);
    cup.isOver = true;
  }
  const screen = advert(cup);
  const isHome = state.areWeHostsLocal === 1;
  const score = isHome ? [state.ourGoals, state.opponentGoals] : [state.opponentGoals, state.ourGoals];
  const layer = screen.layer('result');
  screen.enlarge(520, layer);
  screen.write(layer, 'titletext', 400, 176, 'FINAL RESULT:', { scale: 0.56 });
  pairHeading(screen, layer, 222, () => isHome, score.join(':'));
  screen.write(layer, 'bigtext', 400, 272, `TOTAL POINTS IN THIS CUP: ${state.totalPointsInTheCup}`, { scale: 0.85 });
  // It comes with the way on, in place of the waiting.
  const next = screen.buttons[0]!;
  screen.rule(() => {
    layer.visible = next.at.y > 0;
  });
  cup.hostFrame.put(screen, { x: 25, y: 25, w: 474, h: 374 }, { x: -600 });
  return screen;
}
