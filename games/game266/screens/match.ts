import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { teamName } from '../../../kits/event-sheet/cups/cup.ts';
import { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { surroundings } from '../../../kits/event-sheet/cups/parts/surroundings.ts';
import { numberAt, TEAM } from '../../../kits/event-sheet/cups/rules/state.ts';
import { type Happening, KeeperMatch } from '../rules/keeper-match.ts';
import type { World } from '../world.ts';
import { BallView } from './match/ball.ts';
import { Board, GOLD } from './match/board.ts';
import { control } from './match/control.ts';
import { effects } from './match/effects.ts';
import { waitForGo } from './match/go.ts';
import { HandsView } from './match/hands.ts';
import { showPlayers } from './match/players.ts';
import { result } from './match/result.ts';

/** The area that the pictures of the stadium and of the goal cover: its middle and its size. */
const PLACE = [400, 225, 1320, 640] as const;
/** Colours of the stadium's picture at its upper and lower edges. */
const SKY = 0x61a6f1;
const GRASS = 0x79b249;
const ROSE = 0xff8f84;
const TARGET = 76;
/** Number of the settings button. */
const SETTINGS = 201;

/** The match. The player is the goalkeeper, and wins gloves by saves. Three gloves are a goal. */
export function goalkeeperAction(cup: World): CupScreen {
  const { state, sound, random, qorvela } = cup;
  const screen = new CupScreen(cup, 'goalkeeperAction', { isBare: true });
  state.roundNum = state.COMPETITION_ROUND;
  const strength = numberAt(state.teamsArray, state.myOpponentId, TEAM.strength);
  const match = new KeeperMatch({ round: state.roundNum, strength, random, score: state });

  const stadium = screen.layer('StadiumBackground', { fill: SKY });
  // Tall windows show plain grass until their picture is loaded. Very wide windows repeat the stadium on both sides.
  stadium.picture('', 400, 1200, 6000, 1400, { tint: GRASS });
  const [x, y, width, height] = PLACE;
  for (const side of [-1, 1]) stadium.picture('stadium', x + side * (width - 1), y, width, height).mirrored = true;
  surroundings(screen, stadium, 'stadium');
  const shooter = screen.layer('Shooter');
  const far = screen.layer('Ball');
  const defenders = screen.layer('Defenders');
  const near = screen.layer('ball before them');
  const gloves = screen.layer('Gloves');
  const goal = screen.layer('Goal').picture('goal', ...PLACE);
  const target = screen.layer('target').picture('target', 0, 0, TARGET, TARGET, { visible: false });
  const behind = screen.layer('ball behind us');

  const movePlayers = showPlayers(screen, match, shooter, defenders);
  const ball = new BallView(screen, match, { far, near, behind });
  const hands = new HandsView(screen, gloves, match.gloves);
  const { announce, cheer, hit, shake } = effects(screen, stadium);
  const board = new Board(screen, match);
  const wanted = control(screen, gloves);

  sound.stop();
  sound.play('soccercrowd', { loop: true, tag: 'crowd' });
  sound.play('music', { loop: true, tag: 'crowd', volume: -9 });

  const save = (isCatch: boolean) => {
    const at = match.aim;
    hands.hit();
    hit(at, isCatch ? 1 : 0.5);
    sound.play('ballhitglove');
    sound.play(isCatch ? 'fansapplause' : 'near_miss', { volume: -7 });
    if (isCatch) {
      ball.hold();
      hands.hold(true);
    } else ball.bounce();
    announce(isCatch ? 'CATCH!' : 'SAVE!');
    board.mark(false);
    board.win(isCatch ? 2 : 1, at, () => {
      announce(`GOAL FOR ${teamName(cup, state.myTeamID)}!`, GOLD);
      sound.play('crowd_middle_goal');
      cheer();
      screen.wait(0.3, () => sound.play('fansoleee', { volume: -6 }));
    });
  };

  const answers: Partial<Record<Happening, () => void>> = {
    kick: () => sound.play(match.shot.kind === 'straight' ? 'ballshoot' : 'ball_kick'),
    touched() {
      sound.play('dirty_tackle');
      spring(screen, target, 1.6, 0.25);
    },
    save: () => save(false),
    catch: () => save(true),
    post() {
      ball.bounce();
      sound.play('post');
      sound.play('near_miss', { volume: -4 });
      shake(5);
      announce('POST!');
      board.mark(false);
    },
    goalAgainst() {
      ball.pass();
      sound.play('balltonet');
      sound.play('fansohhh', { volume: -4 });
      // The whole net shakes when it catches the ball.
      screen.time.to(goal, { zoom: 1.012 }, 0.07, { repeat: 5, reflect: true, delay: 0.12 });
      announce(`GOAL FOR ${teamName(cup, state.myOpponentId)}`, ROSE);
      board.mark(true);
      board.lose();
    },
    extraTime() {
      announce('EXTRA TIME', GOLD);
      sound.play('fanstatata', { volume: -4 });
    },
    end: () => end(),
  };

  let hasBegun = false;
  let { shot } = match;
  screen.rule((seconds) => {
    const at = wanted(seconds);
    // Players can try the gloves before the match begins.
    if (!hasBegun) match.gloves.move(at, seconds, true);
    const news = hasBegun ? match.step(seconds, at, cup.target.isOn) : [];
    if (match.shot !== shot) {
      shot = match.shot;
      ball.reset();
      hands.hold(false);
    }
    for (const one of news) answers[one]?.();
    hands.follow();
    movePlayers();
    ball.step(seconds, hands.middle);
    const { marker } = match;
    target.visible = marker !== undefined;
    if (!marker) return;
    target.place(marker.x, marker.y);
    // The target becomes smaller as the ball comes closer.
    target.width = target.height = TARGET + 44 * (1 - match.way);
  });

  waitForGo(screen, () => {
    hasBegun = true;
    sound.play('whistle');
    qorvela.trackEventLevelStart(state.COMPETITION_ROUND);
  });
  cup.choices.corner(screen);
  const end = result(screen);
  // The device's back button must not end a cup. It opens the settings, where a button leads to the menu.
  screen.back = () => {
    const settings = screen.open.find(({ buttonId }) => buttonId === SETTINGS);
    if (settings) screen.press(settings);
  };
  return screen;
}
