import { Sine } from '../../behaviours/sine.ts';
import type { Point } from '../../geometry/angles.ts';
import type { Layer } from '../../scene/layer.ts';
import type { Finger } from '../../scene/touches.ts';
import { type Cup, say } from '../cup.ts';
import { soundButton } from '../parts/corner.ts';
import { CupScreen } from '../parts/cup-screen.ts';
import { counted } from '../rules/history.ts';
import { Aim } from './aiming.ts';
import { Flight, type Met } from './flight.ts';
import { Keeper, reaches } from './keeper.ts';
import { chooseAim, chooseDive, learn } from './keeper-choice.ts';
import { showKeeper } from './keeper-thing.ts';
import { endKick, nextKick } from './order.ts';
import { GOAL_LINE } from './pitch.ts';
import { announce, edgeLayer, pointsDisplay, scoreboard } from './scoreboard.ts';
import type { ShootOut } from './state.ts';

/** Seconds from the start of a kick until the computer's begins, and until its aim shows. */
const BEGINS = 1.5;
const SHOWS = 0.6;
const SHOWS_LATER = 0.08;
/** How long after it the player's hold moves the computer's keeper. */
const LATE = 1;
const TOP = 25;
/** How long the result of a match stands. */
const RESULT = 2;
const DOUBLE = 0.35;

/** What a game shows of the match beyond goal, ball and keeper. */
export interface Scenery {
  /** Seconds from the beginning of a run-up to the kick; 0 without anybody who runs. */
  runUp: number;
  /** The shooter sets out. */
  run?(): void;
  /** The ball is on its way. */
  leave?(): void;
  /** People in the stands: they cheer, or settle down. */
  jump?(cheers: boolean): void;
}

export interface MatchOptions {
  /** Builds what lies behind the goal, and answers what else moves; `front` lies before the ball. */
  scenery(screen: CupScreen, back: Layer, front: () => Layer): Scenery;
  /** The match is decided and counted: leads on. */
  end(screen: CupScreen): void;
}

/** Functions of a match that the page may call by name, too. */
export interface MatchFunctions {
  pointsUpdate(flash: number): void;
  audienceJump(side: number): void;
}

export type ShootOutCup = Cup & { match: ShootOut; matchFunctions: MatchFunctions };

/** One kick of a shoot-out; the next one is this screen anew. */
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

    const pointsUpdate = pointsDisplay(screen);
    Object.assign(cup.matchFunctions, {
      pointsUpdate,
      // The stands are the home side's: they like its goals, and what the guests miss.
      audienceJump: (side: number) => shown.jump?.(match.guestShoots === side),
    } satisfies MatchFunctions);
    scoreboard(screen, match);
    pointsUpdate(0);
    const corner = edgeLayer(screen, 'home', ['left', 'top']);
    screen.button(1, [corner, 44, 42], { picture: 'home' }, () => toMenu());
    soundButton(screen);
    const toMenu = () => {
      sound.stop();
      screen.goTo('mainMenu');
    };
    screen.back = toMenu;

    sound.stop('');
    if (!sound.isPlaying('crowd')) {
      sound.stop();
      sound.play('crowd', { loop: true, tag: 'crowd' });
    }
    if (match.guestShoots) sound.play('dirty_tackle', { volume: -8 });

    if (!goesOn) {
      finish();
      return screen;
    }

    const turn = screen.write(words, 'titletext', 400, 316, isMine ? 'YOUR TURN' : "OPPONENT'S TURN", { scale: 1 });
    screen.time.to(turn, { x: 400 + 900 }, 0.7, { delay: BEGINS });

    // Who has never played learns by the first two kicks.
    if (match.shotNumber <= 2 && counted(state.history, 0) === 0) {
      const shoots = `${say(cup, 'PRESS, HOLD')} ${say(cup, 'AND RELEASE')}`;
      const hint = screen.write(words, 'bigtext', 400, 246, () => (isMine ? shoots : 'TAP WHERE THE BALL GOES'), {
        scale: 0.95,
      });
      hint.does(new Sine(hint, 'opacity', { period: 1.2, magnitude: 18 }));
      hint.opacity = 80;
      screen.rule(() => {
        if (match.tempFlag || match.goalieStarted || flight.isKicked) hint.visible = false;
      });
    }

    /** The ball leaves the spot. */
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
      if (points) cup.matchFunctions.pointsUpdate(1);
      cup.matchFunctions.audienceJump(outcome === 'goal' ? 0 : 1);
      const isHomeHappy = (outcome === 'goal') !== (match.guestShoots === 1);
      sound.play(isHomeHappy ? 'crowd_middle_goal' : 'near_miss');
      if (met === 'frame') sound.play('post');
      if (met === 'keeper') sound.play('catch');
      if (outcome === 'goal') {
        sound.play('net');
        // The net gives way, and swings back.
        screen.time.to(nets, { zoom: 1.035 }, 0.09, { repeat: 5, reflect: true });
      }
      announce(screen, words, outcome === 'goal' ? 'GOAL' : 'MISS', met === 'boards');
    };

    const hold = isMine ? playerAims() : playerKeeps();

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

    /** The last kick has decided it: the score stands for a moment. */
    function finish(): void {
      const hasWon = state.tempResultPlayer > state.tempResultCPU;
      state.COMPETITION_ROUND++;
      cup.functions.updateHistory(0, 1, 'add');
      aim.show(false);
      sound.stop();
      sound.play(hasWon ? 'win' : 'whistle');
      cup.matchFunctions.audienceJump(hasWon === (state.areWeHostsLocal === 1) ? match.guestShoots : 2);
      screen.write(words, 'titletext', 400, 250, hasWon ? 'VICTORY' : 'YOU LOST', { scale: 1.5 });
      screen.rule((seconds) => moveKeeper(seconds));
      screen.wait(RESULT, () => end(screen));
    }

    /** Whether a finger means the match: not one on a button. */
    function isFree(finger: Point): boolean {
      return !screen.buttons.some((button) => screen.touches.isOn(finger, button));
    }

    /** The player holds to aim, and lets go to shoot. */
    function playerAims(): (seconds: number) => void {
      /** Seconds of this kick, and between which of them the aim was held. */
      let time = 0;
      let from = Infinity;
      let until = Infinity;
      const begin = () => {
        if (match.touchStarted || match.tempFlag) return;
        match.tempFlag = 1;
        from = time;
        aim.markStart();
      };
      const release = () => {
        if (match.touchStarted || !match.tempFlag) return;
        // The second tap of a double one belonged to the screen before the match.
        if (match.shotNumber === 1 && time < DOUBLE) {
          match.tempFlag = 0;
          from = Infinity;
          aim.dropMark();
          return;
        }
        match.touchStarted = 1;
        until = time;
        aim.sweeps = false;
        aim.fadeArrow();
        shown.run?.();
        screen.wait(shown.runUp, () => {
          const at = aim.at;
          kick(at);
          aim.fade();
          keeper.dive(chooseDive(match, state.roundNum, at, random), false);
          learn(match, at);
        });
      };
      holds(begin, release);
      return (seconds) => {
        time += seconds;
        if (match.tempFlag && !match.touchStarted) aim.rise(seconds);
        // The keeper follows the aim, a second late.
        if (!keeper.hasDived && time > from + LATE && time < until + LATE) keeper.push(4, aim.at, seconds);
      };
    }

    /** The player puts a finger where the keeper is to go, and lets go for the dive. */
    function playerKeeps(): (seconds: number) => void {
      aim.sweeps = false;
      aim.show(false);
      const at = chooseAim(match, random);
      Object.assign(aim.target, at);
      screen.wait(BEGINS, () => {
        shown.run?.();
        screen.wait(shown.runUp, () => {
          kick(at);
          aim.fade();
        });
      });
      screen.wait(BEGINS + SHOWS + SHOWS_LATER * state.roundNum, () => {
        aim.target.visible = true;
      });
      const marker = targets.picture('playergoalietarget', 400, 110, 48, 48, { visible: false });
      const begin = (finger?: Point) => {
        if (match.touchStarted || match.goalieStarted) return;
        match.goalieStarted = 1;
        if (finger) marker.place(finger.x, Math.min(GOAL_LINE, finger.y));
        marker.visible = true;
      };
      const release = () => {
        if (match.touchStarted || !match.goalieStarted) return;
        match.touchStarted = 1;
        match.gkpImpulse = 0;
        match.gkpTargetX = marker.x;
        match.gkpTargetY = Math.max(TOP, marker.y);
        keeper.dive({ x: match.gkpTargetX, y: match.gkpTargetY }, true);
        screen.time.to(marker, { opacity: 0 }, 1);
      };
      holds(begin, release);
      return (seconds) => {
        if (match.touchStarted) return;
        steer(seconds);
        if (match.goalieStarted) keeper.push(5, { x: marker.x, y: keeper.y }, seconds);
      };

      /** Arrow keys move the marker; the space bar dives. */
      function steer(seconds: number): void {
        const { down } = screen.keys;
        const way = (less: string, more: string) => (down.has(more) ? 1 : 0) - (down.has(less) ? 1 : 0);
        const [x, y] = [way('ArrowLeft', 'ArrowRight'), way('ArrowUp', 'ArrowDown')];
        if (!x && !y) return;
        marker.visible = true;
        marker.x = Math.min(640, Math.max(160, marker.x + x * 620 * seconds));
        marker.y = Math.min(GOAL_LINE, Math.max(TOP, marker.y + y * 420 * seconds));
      }
    }

    /** One finger, or the space bar, that is put down and lifted. A pause that takes it away lifts nothing. */
    function holds(begin: (finger?: Point) => void, release: () => void): void {
      let holding: number | undefined;
      let hasKey = false;
      screen.touches.onStart(undefined, (finger: Finger) => {
        if (holding !== undefined || hasKey || !isFree(finger)) return;
        holding = finger.id;
        begin(finger);
      });
      screen.touches.onEnd(undefined, ({ id }) => {
        if (id !== holding) return;
        holding = undefined;
        release();
      });
      screen.keys.onPress('Space', () => {
        if (holding !== undefined || hasKey) return;
        hasKey = true;
        begin();
      });
      screen.rule(() => {
        if (hasKey && !screen.keys.down.has('Space')) {
          hasKey = false;
          release();
        }
        // Taken away: the next finger goes on with what this one has begun.
        if (holding !== undefined && !screen.touches.down.some(({ id }) => id === holding)) holding = undefined;
      });
    }
  };
