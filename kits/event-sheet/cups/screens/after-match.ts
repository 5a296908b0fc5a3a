/*
 * Counts the points of the finished match, then shows its score, the points and the total of the
 * cup. The score is turned so that the home side stands on the left, and the button leads to the
 * screen that `next` names.
 */
import { isHandheld } from '../../../../platform/device.ts';
import { type Cup, teamName } from '../cup.ts';
import { CupScreen } from '../parts/cup-screen.ts';
import { countMatch } from '../rules/points.ts';

/** The result of the player's match, with its points. `next` returns the name of the next screen. */
export const afterMatchScreen =
  (next: (cup: Cup) => string) =>
  (cup: Cup): CupScreen => {
    const screen = new CupScreen(cup, 'afterMatch');
    const { state, sound } = cup;
    // Must run before the fields are read below, because it copies the score into `ourGoals` and
    // `opponentGoals`. It also adds to the cup's total, so building this screen twice for one
    // match would count the points twice.
    countMatch(state);
    const { ourGoals, opponentGoals, myTeamID, myOpponentId, savesMade } = state;
    const isHome = state.areWeHostsLocal === 1;
    const panel = screen.layer('instructionsPanelBckg');
    panel.picture('panel', 400, 225, 720, 440, { frame: 1 });
    const texts = screen.layer('texts');
    screen.write(texts, 'titletext', 400, 48, 'FINAL RESULT:', { scale: 0.56 });
    const sides = isHome ? [myTeamID, myOpponentId] : [myOpponentId, myTeamID];
    sides.forEach((team, i) => {
      // The home side's shirt is at x 330 and the guest's at 470, with the score between them.
      screen.shirt(texts, () => team, 400 + (i ? 70 : -70), 92, 36);
      screen.write(texts, 'bigtext', 400 + (i ? 96 : -96), 92, () => teamName(cup, team), {
        align: i ? 'left' : 'right',
        most: 190,
      });
    });
    // Follows the order of `sides`: a player who wins 2:1 away sees 1:2.
    const score = isHome ? [ourGoals, opponentGoals] : [opponentGoals, ourGoals];
    screen.write(texts, 'bigtext', 400, 92, score.join(':'), { scale: 1.2, tint: 0xffd23c });
    const hasWon = ourGoals > opponentGoals;
    screen.write(texts, 'titletext', 400, 140, hasWon ? 'YOU HAVE WON!' : 'YOU ARE OUT OF THE CUP...', {
      scale: 0.6,
      most: 560,
    });
    const lines = [
      `GOALS SCORED: ${ourGoals}`,
      `SAVES MADE: ${savesMade}`,
      `POINTS WON IN THIS MATCH: ${state.pointsInThisGame}`,
      '',
      `TOTAL POINTS IN THIS CUP: ${state.totalPointsInTheCup}`,
    ];
    screen.write(texts, 'bigtext', 400, 238, lines.join('\n'), { scale: 0.8, leading: -26 });
    const caption = isHandheld() ? 'TAP HERE TO CONTINUE' : 'CLICK HERE TO CONTINUE';
    const place = { look: 'start', caption, isMain: true } as const;
    // `next` runs when the button is pressed, not while the screen is built.
    screen.button(1, [texts, 400, 358], place, () => screen.goTo(next(cup)));
    sound.stop();
    // Going back does nothing here, so the player can't pass by `next` that way.
    screen.back = () => undefined;
    return screen;
  };
