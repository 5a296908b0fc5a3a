import { spring } from '../../../../kits/event-sheet/behaviours/spring.ts';
import { endMatch, teamName } from '../../../../kits/event-sheet/cups/cup.ts';
import type { CupScreen } from '../../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { GOLD } from './board.ts';

/** The reason that the distribution SDK hears of a lost match. */
const BEATEN = 1;

/** The match is over: it counts at once, and its result stands until the player goes on. */
export function showResult(screen: CupScreen): void {
  const { cup } = screen;
  const { state, functions, sound, qorvela } = cup;
  const hasWon = state.tempResultPlayer > state.tempResultCPU;
  const round = state.COMPETITION_ROUND;
  const next = endMatch(cup);
  functions.updateHistory(0, 1, 'add');
  if (!hasWon) qorvela.trackEventLevelFail(round, BEATEN);
  sound.play('endwhistlereferee');
  screen.wait(0.7, () => sound.play(hasWon ? 'win' : 'lose'));

  const mask = screen.layer('result mask', { fill: 0x0d1040, opacity: 0, parallax: 0, covers: true });
  screen.time.to(mask, { opacity: 58 }, 0.3);
  const layer = screen.layer('result', { parallax: 0 });
  layer.picture('panel', 400, 205, 454, 278);
  const title = screen.write(layer, 'titletext', 400, 112, hasWon ? 'VICTORY' : 'YOU LOST', { scale: 0.9, most: 380 });
  spring(screen, title, 0.5, 0.4);
  for (const [x, team, goals] of [
    [262, state.myTeamID, state.tempResultPlayer],
    [538, state.myOpponentId, state.tempResultCPU],
  ] as const) {
    const inwards = x < 400 ? 1 : -1;
    screen.shirt(layer, () => team, x, 186, 62);
    screen.write(layer, 'bigtext', x, 234, teamName(cup, team), { scale: 0.9, most: 120 });
    screen.write(layer, 'titletext', x + 82 * inwards, 190, String(goals), { scale: 1.25 });
  }
  screen.write(layer, 'titletext', 400, 186, ':', { scale: 1.1 });
  const points = functions.thsndSeparator(state.totalPointsInTheCup);
  screen.write(layer, 'bigtext', 400, 278, `SAVES: ${state.savesMade}    POINTS: ${points}`, {
    scale: 0.8,
    most: 380,
    tint: GOLD,
  });
  screen.button(2, [layer, 400, 340], { look: 'next', caption: 'NEXT', isMain: true, from: { y: 520 } }, () => {
    functions.showInterstitial();
    screen.goTo(next);
  });
  screen.back = () => screen.goTo(next);
}
