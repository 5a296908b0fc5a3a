import { spring } from '../../../../kits/event-sheet/behaviours/spring.ts';
import { endMatch, teamName } from '../../../../kits/event-sheet/cups/cup.ts';
import type { CupScreen } from '../../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { matchKits } from '../../../../kits/event-sheet/cups/rules/match-kits.ts';
import type { Layer } from '../../../../kits/event-sheet/scene/layer.ts';
import { screenOpened } from '../../../../platform/pointers.ts';
import { GOLD } from './board.ts';
import { showKit } from './kit.ts';

/** The reason for a lost match, as reported to the distribution SDK. */
const BEATEN = 1;

/** Returns a function that ends the match. It stores the match, and shows the result until the player continues. */
export function result(screen: CupScreen): () => void {
  const mask = screen.layer('result mask', { fill: 0x0d1040, opacity: 0, parallax: 0, covers: true, visible: false });
  const layer = screen.layer('result', { parallax: 0 });
  return () => {
    const { cup } = screen;
    const { state, functions, sound, qorvela } = cup;
    const hasWon = state.tempResultPlayer > state.tempResultCPU;
    if (!hasWon) qorvela.trackEventLevelFail(state.COMPETITION_ROUND, BEATEN);
    const next = endMatch(cup);
    functions.updateHistory(0, 1, 'add');
    sound.play('endwhistlereferee');
    screen.wait(0.7, () => sound.play(hasWon ? 'win' : 'lose'));
    mask.visible = true;
    screenOpened();
    screen.time.to(mask, { opacity: 58 }, 0.3);
    show(screen, layer, hasWon);
    const goOn = () =>
      screen.leave(() => {
        cup.go(next);
        // Call this function last. A script of the page may have replaced it by one that fails.
        functions.showInterstitial();
      });
    screen.button(2, [layer, 400, 340], { look: 'next', caption: 'NEXT', isMain: true, from: { y: 520 } }, goOn);
    screen.back = goOn;
  };
}

function show(screen: CupScreen, layer: Layer, hasWon: boolean): void {
  const { cup } = screen;
  const { state, functions } = cup;
  layer.picture('panel', 400, 205, 454, 278);
  const title = screen.write(layer, 'titletext', 400, 112, hasWon ? 'VICTORY' : 'YOU LOST', { scale: 0.9, most: 380 });
  spring(screen, title, 0.5, 0.4);
  const [mine, theirs] = matchKits(cup);
  for (const [x, team, kit, goals] of [
    [262, state.myTeamID, mine, state.tempResultPlayer],
    [538, state.myOpponentId, theirs, state.tempResultCPU],
  ] as const) {
    const inwards = x < 400 ? 1 : -1;
    showKit(screen, layer, kit, x, 186, 62);
    screen.write(layer, 'bigtext', x, 234, teamName(cup, team), { scale: 0.9, most: 120 });
    screen.write(layer, 'titletext', x + 82 * inwards, 190, String(goals), { scale: 1.25, most: 58 });
  }
  screen.write(layer, 'titletext', 400, 186, ':', { scale: 1.1 });
  const points = functions.thsndSeparator(state.totalPointsInTheCup);
  const text = `SAVES: ${state.savesMade}    POINTS: ${points}`;
  screen.write(layer, 'bigtext', 400, 278, text, { scale: 0.8, most: 380, tint: GOLD });
}
