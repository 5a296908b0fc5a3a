import { endMatch, say } from '../../../kits/event-sheet/cups/cup.ts';
import { soundButton } from '../../../kits/event-sheet/cups/parts/corner.ts';
import { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { counted } from '../../../kits/event-sheet/cups/rules/history.ts';
import { numberAt, TEAM } from '../../../kits/event-sheet/cups/rules/state.ts';
import { atRest, type Input } from '../rules/body.ts';
import { Computer, levelOf } from '../rules/computer.ts';
import { otherSide, type Side } from '../rules/court.ts';
import { type Happening, Match } from '../rules/match.ts';
import { COUNTERS, countMatch } from '../rules/records.ts';
import type { HoopsCup } from '../world.ts';
import { BallView } from './ball.ts';
import { Controls } from './controls.ts';
import { Court } from './court.ts';
import { wearsAway } from './kits.ts';
import { pausePanel, resultPanel } from './match-panels.ts';
import { play } from './match-sounds.ts';
import { Player } from './player.ts';
import { ScoreBoard } from './score-board.ts';
import { Words } from './words.ts';

/** Number of matches in which a new player sees what the buttons are for. */
const LESSONS = 2;
/** Until the player's first win, they begin with the ball, and the computer's level (50 to 95) is this much lower. */
const KINDER = 35;
const SLOW = 0.35;
/** Units by which the opponent is drawn further away. */
const BACK = 7;

/** A match between the player's creature and the opponent's. The home side plays from left to right. */
export function match(cup: HoopsCup): CupScreen {
  const screen = new CupScreen(cup, 'matchBasket', { isBare: true });
  const { state, hoops, sound, random } = cup;
  Object.assign(state, { tempResultPlayer: 0, tempResultCPU: 0 });
  const mine: Side = state.wePlayHome === 'yes' ? 0 : 1;
  const theirs = otherSide(mine);
  const teams: [number, number] = mine === 0 ? [state.myTeamID, state.opponentID] : [state.opponentID, state.myTeamID];
  for (const team of teams) cup.creatures.load(team);
  const game = new Match(() => Math.max(1, Number(hoops.pointsToWin) || 0));
  const level = levelOf(numberAt(state.teamsArray, state.opponentID, TEAM.strength), state.COMPETITION_ROUND);
  const isNew = counted(state.history, COUNTERS.wins) === 0;
  const computer = new Computer(theirs, isNew ? level - KINDER : level, random);
  if (isNew) game.begin(mine);
  sound.stop();
  sound.play('crowd_middle', { loop: true, tag: 'crowd' });
  sound.play('music', { loop: true, tag: 'match_music', volume: -6 });

  const court = new Court(screen);
  // The player's creature is created last, so that it is drawn in front.
  const isAway = wearsAway(cup, teams);
  const players = [theirs, mine].map((side) => {
    const role = { side, team: teams[side], isAway: side === 1 && isAway, back: side === mine ? 0 : BACK };
    return new Player(court.bodies, cup.creatures, role);
  });
  const ball = new BallView(court.bodies, court.balls, mine);
  const words = new Words(screen, game, mine);
  const isLesson = counted(state.history, 0) < LESSONS;
  const controls = new Controls(screen);
  controls.explain(isLesson);
  const score = () =>
    mine === 0
      ? ([state.tempResultPlayer, state.tempResultCPU] as const)
      : ([state.tempResultCPU, state.tempResultPlayer] as const);
  const board = new ScoreBoard(screen, cup, teams, score);
  soundButton(screen);
  const pause = pausePanel(screen, () => game.phase !== 'over');
  let next = '';
  const showResult = resultPanel(screen, [state.myTeamID, state.opponentID], () => {
    sound.stop();
    screen.goTo(next);
    // Call this function last. A script of the page may have replaced it by one that fails.
    cup.functions.showInterstitial();
  });
  words.say(say(cup, 'GET READY'), 1);

  let shake = 0;
  const hear = (event: Happening) => {
    play(sound, event, mine);
    for (const player of players) player.hear(event);
    words.hear(event);
    const { what, side } = event;
    if (what === 'slam') shake = 1;
    if (what === 'basket') scored(side as Side);
    if (what === 'over') end(side === mine);
  };
  const scored = (side: Side) => {
    [state.tempResultPlayer, state.tempResultCPU] = [game.points[mine], game.points[theirs]];
    court.swish(otherSide(side), 1);
    court.cheer(side === mine ? 1 : 0.45);
    for (const player of players) player.feel(player.side === side ? 'happy' : 'sad', 1.5);
    if (side === mine) controls.explain(false);
  };
  const end = (hasWon: boolean) => {
    controls.explain(false);
    const { coins } = countMatch(cup);
    next = endMatch(cup);
    // Show the last basket in slow motion.
    screen.timeScale = SLOW;
    screen.wait(0.9 * SLOW, () => {
      screen.timeScale = 1;
      words.say(say(cup, 'MATCH OVER'), 1);
      sound.stop('match_music');
      sound.play(hasWon ? 'win' : 'lose');
      if (hasWon) court.cheer(3);
    });
    // The winner's points come first, because the winner stands on the left.
    const result = [...game.points].sort((one, other) => other - one).join(':');
    screen.wait(0.9 * SLOW + 1.7, () => showResult({ hasWon, coins, score: result }));
  };

  screen.rule((seconds) => {
    if (seconds === 0) return;
    const own = pause.isOpen ? atRest() : controls.read(game, mine);
    const other = computer.think(game);
    const inputs: [Input, Input] = mine === 0 ? [own, other] : [other, own];
    // A script of the page may have changed the score.
    game.points = [Number(score()[0]) || 0, Number(score()[1]) || 0];
    game.step(inputs, seconds);
    for (const event of game.happened) hear(event);
    for (const player of players) player.step(game, seconds);
    ball.step(game, seconds);
    court.step(seconds);
    words.step();
    board.step();
    shake *= 0.02 ** seconds;
    screen.view.y = screen.height / 2 + 9 * shake * Math.sin(game.time * 60);
  });
  return screen;
}
