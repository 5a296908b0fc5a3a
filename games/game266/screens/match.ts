import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { say, teamName } from '../../../kits/event-sheet/cups/cup.ts';
import { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { counted } from '../../../kits/event-sheet/cups/rules/history.ts';
import { numberAt, TEAM } from '../../../kits/event-sheet/cups/rules/state.ts';
import { Burst } from '../../../kits/event-sheet/scene/burst.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Point } from '../rules/goal.ts';
import { type Happening, KeeperMatch } from '../rules/keeper-match.ts';
import type { World } from '../world.ts';
import { BallView } from './match/ball.ts';
import { Board, GOLD } from './match/board.ts';
import { control } from './match/control.ts';
import { HandsView } from './match/hands.ts';
import { showPlayers } from './match/players.ts';
import { showResult } from './match/result.ts';

/** What the stadium's and the goal's pictures show of the plane. */
const PLACE = { x: 400, y: 225, width: 1320, height: 640 };
const SKY = 0x4a98ea;
const GRASS = 0x5aa63f;
const ROSE = 0xff8f84;
/** Buttons by their numbers. */
const CLOSE = 3;
const SETTINGS = 201;
const SPARKS = { speed: 330, speedSpread: 160, size: 17, sizeSpread: 10, acceleration: -420, gravity: 300, life: 0.55 };

/** The match: the player keeps goal, and scores by gloves. */
export function goalkeeperAction(cup: World): CupScreen {
  const { state, sound, random, qorvela } = cup;
  const screen = new CupScreen(cup, 'goalkeeperAction', { isBare: true });
  state.roundNum = state.COMPETITION_ROUND;
  const match = new KeeperMatch({
    round: state.roundNum,
    strength: numberAt(state.teamsArray, state.myOpponentId, TEAM.strength),
    random,
    score: state,
  });

  const stadium = screen.layer('StadiumBackground', { fill: SKY });
  stadium.picture('', PLACE.x, 900, 3000, 800, { tint: GRASS });
  stadium.picture('stadium', PLACE.x, PLACE.y, PLACE.width, PLACE.height);
  const shooter = screen.layer('Shooter');
  const far = screen.layer('Ball');
  const defenders = screen.layer('Defenders');
  const near = screen.layer('ball before them');
  const gloves = screen.layer('Gloves');
  const goal = screen.layer('Goal');
  const targets = screen.layer('target');
  const behind = screen.layer('ball behind us');
  const lights = screen.layer('lights');
  const words = screen.layer('words', { parallax: 0 });
  const frame = goal.picture('goal', PLACE.x, PLACE.y, PLACE.width, PLACE.height);

  const movePlayers = showPlayers(screen, match, shooter, defenders);
  const ball = new BallView(screen, match, { far, near, behind });
  const target = targets.picture('target', 0, 0, 76, 76, { visible: false });
  const hands = new HandsView(screen, gloves, match.gloves);
  const board = new Board(screen, match);
  const wanted = control(screen, gloves);
  const shake = shaking(screen);

  sound.stop();
  sound.play('soccercrowd', { loop: true, tag: 'crowd' });
  sound.play('music', { loop: true, tag: 'crowd', volume: -9 });

  const announce = (text: string, tint = 0xffffff) => {
    const shown = screen.write(words, 'titletext', 400, 118, text, { scale: 1.15, tint, most: 640 });
    spring(screen, shown, 0.5, 0.3);
    screen.time.to(shown, { opacity: 0, y: 96 }, 0.35, { delay: 0.9, done: () => shown.remove() });
  };
  /** The ball meets something: light, a jolt, and what flies off. */
  const meet = (at: Point, strength: number) => {
    const ring = lights.picture('ring', at.x, at.y, 120, 120, { additive: true });
    ring.zoom = 0.4;
    screen.time.to(ring, { zoom: 1 + 0.6 * strength, opacity: 0 }, 0.32, { done: () => ring.remove() });
    const flying = lights.add(new Burst('spark', at.x, at.y, { ...SPARKS, count: 8 + 10 * strength }, random));
    flying.tint = 0xfff0b0;
    shake(3 + 3 * strength);
  };
  const scored = () => {
    announce(`GOAL FOR ${teamName(cup, state.myTeamID)}!`, GOLD);
    sound.play('crowd_middle_goal');
    screen.wait(0.3, () => sound.play('fansoleee', { volume: -6 }));
  };

  const save = (isCatch: boolean) => {
    const at = match.aim;
    hands.hit();
    meet(at, isCatch ? 1 : 0.5);
    sound.play('ballhitglove');
    sound.play(isCatch ? 'fansapplause' : 'near_miss', { volume: -7 });
    if (isCatch) {
      ball.hold();
      hands.hold(true);
    } else ball.bounce();
    announce(isCatch ? 'CATCH!' : 'SAVE!');
    board.mark(false);
    board.win(isCatch ? 2 : 1, at, scored);
  };

  const answers: Record<Happening, () => void> = {
    run: () => hands.hold(false),
    kick: () => sound.play(match.shot.kind === 'straight' ? 'ballshoot' : 'ball_kick'),
    touched: () => {
      sound.play('dirty_tackle');
      spring(screen, target, 1.6, 0.25);
    },
    save: () => save(false),
    catch: () => save(true),
    post: () => {
      ball.bounce();
      sound.play('post');
      sound.play('near_miss', { volume: -4 });
      shake(5);
      announce('POST!');
      board.mark(false);
    },
    goalAgainst: () => {
      ball.pass();
      sound.play('balltonet');
      sound.play('fansohhh', { volume: -4 });
      // The whole net takes the ball.
      screen.time.to(frame, { zoom: 1.012 }, 0.07, { repeat: 5, reflect: true, delay: 0.12 });
      announce(`GOAL FOR ${teamName(cup, state.myOpponentId)}`, ROSE);
      board.mark(true);
      board.lose();
    },
    goalFor: () => undefined,
    extraTime: () => {
      announce('EXTRA TIME', GOLD);
      sound.play('fanstatata', { volume: -4 });
    },
    end: () => showResult(screen),
  };

  let hasBegun = false;
  let shot = match.shot;
  screen.rule((seconds) => {
    const at = wanted(seconds);
    // They can be tried out before it begins.
    if (!hasBegun) match.gloves.move(at, seconds, true);
    const news = hasBegun ? match.step(seconds, at, cup.target.isOn) : [];
    if (match.shot !== shot) {
      shot = match.shot;
      if (match.phase === 'breath') ball.reset();
    }
    for (const one of news) answers[one]();
    hands.follow();
    movePlayers();
    ball.step(seconds, hands.middle);
    const marker = match.marker;
    target.visible = marker !== undefined;
    if (!marker) return;
    target.place(marker.x, marker.y);
    target.width = target.height = 76 + 44 * (1 - match.way);
  });

  begin(screen, () => {
    hasBegun = true;
    sound.play('whistle');
    qorvela.trackEventLevelStart(state.COMPETITION_ROUND);
  });
  cup.choices.corner(screen);
  // Nobody loses a cup by the device's back button: it opens the settings, with the way to the menu, and closes them.
  screen.back = () => {
    const button = [CLOSE, SETTINGS].map((id) => screen.open.find(({ buttonId }) => buttonId === id)).find(Boolean);
    if (button) screen.press(button);
  };
  return screen;
}

/** The match waits for the player; who has never played reads how. */
function begin(screen: CupScreen, begun: () => void): void {
  const mask: Layer = screen.layer('actionMask', { fill: 0x0d1040, opacity: 56, parallax: 0 });
  const layer = screen.layer('start', { parallax: 0 });
  if (counted(screen.cup.state.history, 0) === 0) {
    const text = say(screen.cup, 'TAP ON THE SCREEN TO MOVE GLOVES, OR PRESS AND DRAG THEM AROUND.');
    screen.write(layer, 'bigtext', 400, 262, text.replace(', ', ',\n'), { scale: 0.95, most: 700 });
  }
  const button = screen.button(0, [layer, 400, 187], { look: 'start', caption: 'GO', isMain: true }, () => {
    button.visible = false;
    screen.time.to(mask, { opacity: 0 }, 0.25, {
      done: () => {
        mask.visible = false;
      },
    });
    layer.visible = false;
    begun();
  });
}

/** Jolts everything but the board. */
function shaking(screen: CupScreen): (strength: number) => void {
  const rest = { ...screen.view };
  let left = 0;
  let time = 0;
  screen.rule((seconds) => {
    if (left === 0) return;
    time += seconds;
    left = left < 0.3 ? 0 : left * 0.0008 ** seconds;
    screen.view.x = rest.x + left * Math.sin(time * 83);
    screen.view.y = rest.y + left * Math.cos(time * 67);
  });
  return (strength) => {
    left = strength;
  };
}
