import { Sine } from '../../behaviours/sine.ts';
import type { Point } from '../../geometry/angles.ts';
import type { Layer } from '../../scene/layer.ts';
import { type Cup, endMatch, say } from '../cup.ts';
import { soundButton } from '../parts/corner.ts';
import { CupScreen } from '../parts/cup-screen.ts';
import { fireworks, sparks } from '../parts/fireworks.ts';
import { counted } from '../rules/history.ts';
import { Aim } from './aiming.ts';
import { Flight, type Met } from './flight.ts';
import { Keeper, reaches } from './keeper.ts';
import { showKeeper } from './keeper-thing.ts';
import { BEGINS } from './kick.ts';
import { endKick, nextKick } from './order.ts';
import { playerAims } from './player-aims.ts';
import { playerKeeps } from './player-keeps.ts';
import { announce, edgeLayer, pointsDisplay, scoreboard } from './scoreboard.ts';
import type { ShootOut } from './state.ts';

/**
 * The y of "YOUR TURN" and of the hint: between the goal line and the end of the arrow that shows the shot's direction.
 */
const WORDS = 228;
/** Seconds for which the result of the match is visible. */
const RESULT = 2;

/** Objects that a game adds to goal, ball and keeper. */
export interface Scenery {
  /** Seconds from the start of the shooter's run-up to the kick, or 0 without a run-up. */
  runUp: number;
  /** Called when the shooter starts to run. */
  run?(): void;
  /** Called when the ball is kicked. */
  leave?(): void;
  /** Makes the people in the stands cheer or calm down. */
  jump?(cheers: boolean): void;
}

interface MatchOptions {
  /** Builds the objects behind the goal on the layer `back`. `front` adds a layer in front of the ball. */
  scenery(screen: CupScreen, back: Layer, front: () => Layer): Scenery;
  /** Called when the match is decided and counted. It opens the next screen. */
  end(screen: CupScreen): void;
}

/** Functions of a match that scripts of the page can call by name. */
interface MatchFunctions {
  pointsUpdate(flash: number): void;
  audienceJump(side: number): void;
}

export type ShootOutCup = Cup & { match: ShootOut; matchFunctions: MatchFunctions };

/** One kick of a shoot-out. For the next kick, this screen is opened again. */
export const ballFlight3 =
  ({ scenery, end }: MatchOptions) =>
  (cup: ShootOutCup): CupScreen => {
    const { match, state, sound, random } = cup;
    const goesOn = nextKick(match, state);
    const screen = new CupScreen(cup, 'ballFlight3', { isBare: true, isSudden: match.shotNumber > 1 });
    const isMine = match.whoShoots === 'player';

    const back = screen.layer('bckgrAction');
    const far = screen.layer('BallBehindEverything');
    const net = screen.layer('net');
    const inside = screen.layer('BallBehindGoalkeeper');
    const bars = screen.layer('Goal bars');
    const goalkeeper = screen.layer('Goalkeeper');
    const low = screen.layer('arrow');
    const targets = screen.layer('Target');
    const near = screen.layer('Ball');
    const shown = scenery(screen, back, () => screen.layer('Shooter'));
    const words = screen.layer('words', { parallax: 0 });

    const nets = net.picture('goalnet', 400, 94, 520, 200);
    bars.picture('goalframe', 400, 94, 520, 200);
    const keeper = new Keeper();
    const moveKeeper = showKeeper(goalkeeper, keeper, !isMine);
    const flight = new Flight(
      (ball, radius) => reaches(keeper, ball, radius),
      () => isMine || match.touchStarted === 1,
    );
    const ballshadow = near.picture('ballshadow', 400, 411, 56, 22);
    const ball = near.picture('ball', 400, 411, 40, 40);
    const aim = new Aim(screen, targets, low);
    Object.assign(match, { target: aim.target, ball });

    const pointsUpdate = pointsDisplay(screen);
    Object.assign(cup.matchFunctions, {
      pointsUpdate,
      // The spectators support the home side, so they cheer its goals and the misses of the guests.
      audienceJump: (side: number) => shown.jump?.(match.guestShoots === side),
    } satisfies MatchFunctions);
    scoreboard(screen, match);
    const corner = edgeLayer(screen, 'home', ['left', 'top']);
    screen.button(1, [corner, 44, 42], { picture: 'home' }, () => toMenu());
    soundButton(screen);
    const toMenu = () => {
      sound.stop();
      screen.goTo('mainMenu');
    };
    screen.back = toMenu;

    if (!goesOn) {
      finish();
      return screen;
    }
    sound.stop('');
    if (!sound.isPlaying('crowd')) {
      sound.stop();
      sound.play('crowd', { loop: true, tag: 'crowd' });
    }
    if (match.guestShoots) sound.play('dirty_tackle', { volume: -8 });

    // The arrow of the player's aim ends below these words. If the computer shoots without a run-up, the words are
    // still visible when the ball flies, so they are drawn below the ball.
    const says = isMine ? 'YOUR TURN' : "OPPONENT'S TURN";
    const turn = screen.write(isMine || shown.runUp > 0 ? words : low, 'titletext', 400, WORDS, says, { scale: 0.72 });
    screen.time.to(turn, { x: 400 + 900 }, 0.7, { delay: BEGINS });

    // New players get a hint for the first two kicks.
    if (match.shotNumber <= 2 && counted(state.history, 0) === 0) {
      const shoots = `${say(cup, 'PRESS, HOLD')} ${say(cup, 'AND RELEASE')}`;
      // A shooter with a run-up stands on the left, so the hint is further right.
      const [x, y] = isMine ? [400, WORDS] : [shown.runUp > 0 ? 474 : 400, WORDS + 42];
      const hint = screen.write(words, 'bigtext', x, y, () => (isMine ? shoots : 'TAP WHERE THE BALL GOES'), {
        scale: 0.95,
      });
      hint.does(new Sine(hint, 'opacity', { period: 1.2, magnitude: 18 }));
      hint.opacity = 80;
      let time = 0;
      screen.rule((seconds) => {
        time += seconds;
        // The hint for a shot appears where "YOUR TURN" was, so it waits until those words have gone.
        hint.visible = (!isMine || time > BEGINS + 0.3) && !match.tempFlag && !match.goalieStarted && !flight.isKicked;
      });
    }

    const kick = (at: Point) => {
      flight.kick(at);
      shown.leave?.();
      sound.play('ball_kick');
    };
    const restart = (seconds: number) => {
      if (screen.once.now('restart')) screen.wait(seconds, () => cup.go('ballFlight3'));
    };

    const decide = (met: Met) => {
      const outcome = met === 'goal' ? 'goal' : met === 'keeper' ? 'saved' : 'missed';
      if (outcome === 'goal') match.netTouched = 'yes';
      if (met === 'frame') match.barTouched = 'yes';
      const { points } = endKick(match, state, outcome);
      if (points) {
        cup.matchFunctions.pointsUpdate(1);
        sparks(words, random, flight.ball, 18);
      }
      cup.matchFunctions.audienceJump(outcome === 'goal' ? 0 : 1);
      // The crowd is loud after every goal, and after a miss of the guests.
      sound.play(outcome === 'goal' || match.guestShoots === 1 ? 'crowd_middle_goal' : 'near_miss');
      if (met === 'frame') sound.play('post');
      if (met === 'keeper') sound.play('catch');
      if (outcome === 'goal') {
        sound.play('net');
        // The net swings.
        screen.time.to(nets, { zoom: 1.035 }, 0.09, { repeat: 5, reflect: true });
      }
      announce(screen, words, outcome === 'goal' ? 'GOAL' : 'MISS', met === 'boards');
    };

    const hold = (isMine ? playerAims : playerKeeps)({ cup, screen, targets, aim, keeper, scenery: shown, kick });

    screen.rule((seconds) => {
      hold(seconds);
      aim.step(seconds);
      keeper.step(seconds);
      moveKeeper(seconds);
      const met = flight.step(seconds);
      if (met) decide(met);
      const { scale, mark, height } = flight;
      match.scaleLevel = scale;
      const place = flight.met === 'goal' || flight.met === 'keeper' ? inside : flight.isBehind ? far : near;
      if (flight.met !== 'keeper' && ball.layer !== place) for (const thing of [ballshadow, ball]) place.add(thing);
      const size = 40 * scale;
      Object.assign(ball, { ...flight.ball, width: size, height: size });
      Object.assign(ballshadow, { x: mark.x, y: mark.y, width: 56 * scale, height: 22 * scale });
      ballshadow.opacity = 85 / (1 + height.height / 160);
      if (flight.speed > 10) ball.frame = (ball.frame + Math.min(20, flight.speed / 18) * seconds) % 16;
      if (height.landed > 160 && flight.speed > 10) sound.play('bounce', { volume: -10 });
      if (!flight.isKicked) return;
      if (flight.met === 'over' || flight.hasGone) restart(1);
      else if (flight.speed === 0) restart(3);
    });
    return screen;

    /** Ends a match that is decided, and shows its result for a moment. */
    function finish(): void {
      const hasWon = state.tempResultPlayer > state.tempResultCPU;
      endMatch(cup);
      cup.functions.updateHistory(0, 1, 'add');
      aim.show(false);
      ball.visible = ballshadow.visible = false;
      if (hasWon) fireworks(words, random, [170, 40, 460, 170]);
      sound.stop();
      sound.play(hasWon ? 'win' : 'whistle');
      cup.matchFunctions.audienceJump(hasWon === (state.areWeHostsLocal === 1) ? match.guestShoots : 2);
      screen.write(words, 'titletext', 400, 250, hasWon ? 'VICTORY' : 'YOU LOST', { scale: 1.5 });
      screen.rule((seconds) => moveKeeper(seconds));
      screen.wait(RESULT, () => end(screen));
    }
  };
