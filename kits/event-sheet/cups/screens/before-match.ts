/*
 * Draws the pairs of the coming knockout round and shows them, with a newspaper once the round is
 * late enough. Leaving by the next button starts the player's match if the team is still in, and
 * otherwise goes to the results.
 */
import type { Cup } from '../cup.ts';
import { CupScreen } from '../parts/cup-screen.ts';
import { newspaper } from '../parts/newspaper.ts';
import { pairList } from '../parts/pair-list.ts';
import { type Draw, drawHeadline, drawPairs, takeMatch } from '../rules/draw.ts';
import { numberAt } from '../rules/state.ts';

/** The pairs of the next round, and a newspaper about them. `intro` is the screen before the player's match. */
export const beforeMatch =
  (intro: string) =>
  (cup: Cup & { draw: Draw }): CupScreen => {
    const screen = new CupScreen(cup, 'beforeMatch');
    const { state, draw, adverts } = cup;
    // Has to come first, because the headline and the list of pairs are about this draw.
    drawPairs(cup);
    if (state.roundNum >= draw.roundNumForHeadlinesMin)
      newspaper(screen, (state.roundNum - 1) * 40, () => drawHeadline(cup));
    pairList(screen, { between: () => 'V' });
    const heading = `${state.phrasesArray.at(state.roundNum)}:`;
    screen.title(heading, 30);

    const hud = screen.layer('HUD');
    screen.enlarge(520, hud);
    const out = screen.write(hud, 'titletext', 400, 424, 'YOU ARE OUT OF THE CUP...', { scale: 0.6 });
    screen.rule(() => {
      out.visible = draw.areWeStillIn === 'no';
    });
    const home = screen.button(1, [hud, 40, 70], { picture: 'home', edges: ['left'] }, () => screen.goTo('mainMenu'));
    home.upright = { x: 210, y: 640 };
    const next = screen.button(2, [hud, 754, 70], { picture: 'next', size: 70, edges: ['right'], isMain: true }, () =>
      screen.leave(() => {
        if (state.appType === 'android' && adverts.showsBanner) adverts.hideBanner();
        // Read when the player leaves, after the draw has been made.
        const plays = draw.areWeStillIn === 'yes';
        if (plays) {
          // Until now `myOpponentId` was a row of `competitionArray`; here it becomes the number
          // of the team in that row. Running this twice for one draw would take a team's number
          // for a row.
          state.myOpponentId = numberAt(state.competitionArray, state.myOpponentId);
          takeMatch(cup);
        }
        cup.go(plays ? intro : 'results');
      }),
    );
    next.upright = { x: 590, y: 640 };
    screen.back = () => screen.goTo('mainMenu');
    return screen;
  };
