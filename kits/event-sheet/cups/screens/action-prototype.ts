import { type Cup, endMatch, teamName } from '../cup.ts';
import { CupScreen } from '../parts/cup-screen.ts';

/** A match in which two buttons enter the score. With it, a cup can be tested before its real match exists. */
export const actionPrototype =
  /** `worth`: goals for each press. `counts`: whether the player's goals are added to the points of the cup. */
    ({ worth = 1, counts = true, name = 'actionPrototype' } = {}) =>
    (cup: Cup): CupScreen => {
      const screen = new CupScreen(cup, name);
      const { state } = cup;
      Object.assign(state, { tempResultPlayer: 0, tempResultCPU: 0 });
      const isHome = () => state.wePlayHome === 'yes';
      const layer = screen.layer('test');
      const score = (side: 'home' | 'away') =>
        (side === 'home') === isHome() ? state.tempResultPlayer : state.tempResultCPU;
      const team = (side: 'home' | 'away') => ((side === 'home') === isHome() ? state.myTeamID : state.opponentID);
      (['home', 'away'] as const).forEach((side, i) => {
        const x = 232 + 340 * i;
        screen.write(layer, 'bigtext', x, 76, () => teamName(cup, team(side)));
        screen.write(layer, 'titletext', x, 140, () => String(score(side)));
      });
      screen.button(1, [layer, 232, 291], { look: 'choice', caption: 'WE SCORE A GOAL' }, () => {
        state.tempResultPlayer += worth;
      });
      screen.button(2, [layer, 572, 291], { look: 'choice', caption: 'THEY SCORE A GOAL' }, () => {
        state.tempResultCPU += worth;
      });
      screen.button(9, [layer, 743, 153], { picture: 'next', size: 70, isMain: true }, () => {
        if (counts) state.totalPointsInTheCup += state.tempResultPlayer;
        screen.goTo(endMatch(cup));
        cup.functions.showInterstitial();
      });
      return screen;
    };
