/*
 * Plays one knockout round and shows its outcome. The round counter is raised before `playRound`,
 * and the list of pairs is made from the team array before that array is resized and cleared for
 * the winners. Depending on the new counter, the screen then adds a newspaper, or celebrates the
 * winner and ends the cup, or offers NEXT to carry on.
 */
import { Sine } from '../../behaviours/sine.ts';
import { type Cup, endCup, teamName } from '../cup.ts';
import { CupScreen } from '../parts/cup-screen.ts';
import { fireworks } from '../parts/fireworks.ts';
import { newspaper } from '../parts/newspaper.ts';
import { pairList } from '../parts/pair-list.ts';
import { askToRate } from '../parts/rating.ts';
import { teamHero } from '../parts/team-hero.ts';
import { headline } from '../rules/headline.ts';
import { GOALS, IS_OUT, playRound } from '../rules/knockout-round.ts';
import { numberAt, TEAM } from '../rules/state.ts';

/** Value of `roundNum` after the final. */
const OVER = 5;

/** Completes a knockout round, and shows all its results, a newspaper, and after the final the winner. */
export function results(cup: Cup): CupScreen {
  const screen = new CupScreen(cup, 'results');
  const { state, random } = cup;
  const { competitionArray: teams, winnersArray: winners } = state;
  // Built before the counter goes up, so it names the round being played now. Rounds below 4 have
  // several matches and get the plural; round 4 gets RESULT: and raises the counter to 5, which is
  // `OVER`.
  const heading = `${state.phrasesArray.at(state.roundNum)}, RESULT${state.roundNum < 4 ? 'S:' : ':'}`;
  state.roundNum++;
  // Picks the pair for the headline before the round is played. With 16 teams there are 8 pairs,
  // so the index runs from 0 to 7.
  state.headlinePairIndex = Math.floor(random() * (teams.width / 2));
  playRound(cup);
  const isOver = state.roundNum >= OVER;
  const sky = screen.layer('Fireworks');
  pairList(screen, {
    // The two teams of a pair are in neighbouring rows: pair 3 compares the goals of rows 6 and 7.
    between: (pair) => `${numberAt(teams, 2 * pair, GOALS)}:${numberAt(teams, 2 * pair + 1, GOALS)}`,
    isOut: (row) => teams.at(row, IS_OUT) === -1,
  });
  // Wipes the goals and the marks of who is out, so anything that needs this round's rows has to
  // read them above this line.
  teams.resize(winners.width);
  teams.clear();
  // The counter is already raised here, so the newspaper appears for values 2, 3 and 4, with 0, 40
  // and 80 as its second argument. There is none after the first round or the final.
  if (state.roundNum >= 2 && !isOver) {
    const name = (team: number) => String(state.teamsArray.at(team, TEAM.headline));
    newspaper(screen, (state.roundNum - 2) * 40, () =>
      headline(cup, state.afterMatchHeadlinesArray, [
        ['*', name(state.headlineWinnerID)],
        ['#', name(state.headlineLoserID)],
        ['$', ''],
      ]),
    );
  }
  screen.title(heading, 30);
  const hud = screen.layer('HUD');
  screen.enlarge(520, hud);
  // Home is the main button only after the final. Before that NEXT takes this role, so the screen
  // has one main button either way.
  const home = screen.button(1, [hud, 40, 70], { picture: 'home', edges: ['left'], isMain: isOver }, () =>
    screen.goTo('mainMenu'),
  );
  home.upright = { x: 210, y: 640 };
  if (isOver) {
    const winner = numberAt(winners, 0);
    fireworks(sky, random, [200, 100, 400, 200]);
    const stage = screen.layer('winner');
    screen.enlarge(640, stage);
    // If the player's own team won, the trophy moves left to 190 and the texts right to 460, which
    // makes room for the footballer between them.
    const isMine = winner === state.myTeamID;
    const trophy = stage.picture('trophy', isMine ? 190 : 240, 270, 198, 220);
    trophy.does(new Sine(trophy, 'angle', { period: 2, magnitude: 4 }));
    if (isMine) teamHero(screen, stage, true, 345, 392);
    const x = isMine ? 460 : 420;
    screen.write(stage, 'titletext', x + 100, 220, 'WINNERS:', { scale: 0.8 });
    screen.shirt(stage, () => winner, x, 290, 70);
    screen.write(stage, 'titletext', x + 46, 290, () => teamName(cup, winner), {
      align: 'left',
      scale: 0.8,
      most: 200,
    });
    home.does(new Sine(home, 'size', { period: 1, magnitude: 5 }));
    cup.sound.play('cup');
    // Called only after the final. The flag tells whether the player's team won, since the final's
    // winner may be another team.
    endCup(cup, isMine);
  } else {
    const next = { picture: 'next', size: 70, edges: ['right'], isMain: true } as const;
    screen.button(2, [hud, 754, 70], next, () => screen.goTo('beforeMatch')).upright = { x: 590, y: 640 };
  }
  askToRate(screen, [hud, 664, 408]);
  screen.back = () => screen.goTo('mainMenu');
  return screen;
}
