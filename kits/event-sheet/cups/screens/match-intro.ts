/*
 * Introduces the next match: it prepares the match, shows the round's name as title, and lets the
 * two teams slide in from opposite sides towards a VS in the middle. NEXT leads to the screen
 * named by `choices.match`; the other buttons open the help panel or return to the menu.
 */
import { Sine } from '../../behaviours/sine.ts';
import { spring } from '../../behaviours/spring.ts';
import { type Cup, prepareMatch, say, teamName } from '../cup.ts';
import { CupScreen } from '../parts/cup-screen.ts';
import { howToPlay } from '../parts/how-to-play.ts';
import type { TeamPickOptions } from './team-pick.ts';

/** The name of the current stage: the group stage or a knockout round. */
function roundName({ state }: Pick<Cup, 'state'>): string {
  // Negative while the group stage lasts. From 0 on it picks a phrase one place further along: 0
  // reads entry 1 and 2 reads entry 3. An empty or absent phrase becomes FINAL MATCH.
  const round = state.COMPETITION_ROUND - state.GROUP_PHASE_FINAL_ROUND;
  return round < 0 ? 'GROUP STAGE' : String(state.phrasesArray.at(round + 1) || 'FINAL MATCH');
}

/** Both teams, the home side on the left, and a button that explains the match. */
export const matchIntro =
  ({ emblem }: Pick<TeamPickOptions, 'emblem'> = {}, name = 'matchIntroV2') =>
  (cup: Cup): CupScreen => {
    const screen = new CupScreen(cup, name);
    const { state, choices } = cup;
    // Must stay above the code that reads the opponent and the home side from the state, so that
    // those reads see the prepared match.
    prepareMatch(cup);
    screen.title(() => say(cup, roundName(cup)), 40);
    const layer = screen.layer('teams');
    const sides = state.areWeHostsLocal ? [state.myTeamID, state.opponentID] : [state.opponentID, state.myTeamID];
    // Without an `emblem` option the team's shirt is drawn. Both take the same arguments, so the
    // loop below needn't know which one it has.
    const put = emblem ?? ((on, ...shirt) => void on.shirt(...shirt));
    sides.forEach((team, i) => {
      const x = 220 + 360 * i;
      const isMine = team === state.myTeamID;
      // Each emblem has its own layer because the two move in opposite directions: the left one
      // starts at -260, the right one at 260, and both end at 0. Name plates share one layer and
      // stay still.
      const own = screen.layer(`team ${i}`);
      put(screen, own, () => team, x, 190, 150);
      screen.enlarge(620, own);
      own.x = i ? 260 : -260;
      screen.time.to(own, { x: 0 }, 0.45);
      layer.picture('teambutton', x, 300, 244, 62, { frame: isMine ? 1 : 0 });
      screen.write(layer, 'bigtext', x, 299, () => teamName(cup, team), { scale: 1.1, most: 200 });
    });
    const middle = screen.layer('versus');
    const versus = screen.write(middle, 'titletext', 400, 196, 'VS', { scale: 1.1 });
    spring(screen, versus, 2.2, 0.5, 0.2);
    const buttons = screen.layer('button');
    screen.enlarge(620, layer, middle);
    screen.enlarge(560, buttons);
    screen.button(1, [buttons, 100, 405], { caption: 'MAIN MENU', edges: ['left', 'bottom'] }, () =>
      screen.goTo('mainMenu'),
    );
    // `help` is declared further down. That works because the arrow function reads it only on a
    // tap, after the whole screen has been built.
    screen.button(4, [buttons, 400, 405], { look: 'more', caption: 'HOW TO PLAY', edges: ['bottom'] }, () =>
      help.open(),
    );
    const next = screen.button(
      2,
      [buttons, 700, 405],
      { look: 'next', caption: 'NEXT', edges: ['right', 'bottom'], isMain: true },
      () => screen.goTo(choices.match),
    );
    next.does(new Sine(next, 'size', { period: 1.4, magnitude: 4 }));
    choices.corner(screen);
    const help = howToPlay(screen);
    screen.back = () => screen.goTo('mainMenu');
    return screen;
  };
