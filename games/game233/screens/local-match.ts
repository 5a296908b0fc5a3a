import { asButton } from '../../../kits/event-sheet/controls/button.ts';
import { overlap } from '../../../kits/event-sheet/geometry/overlap.ts';
import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { screenOpened } from '../../../platform/pointers.ts';
import { newGlobals } from '../rules/globals.ts';
import { LOCAL } from '../rules/pitch.ts';
import type { World } from '../world.ts';
import { Aim } from './aim.ts';
import { Celebration } from './celebration.ts';
import { honours } from './honours.ts';
import { Pitch } from './pitch.ts';
import { scoreBar } from './score-bar.ts';
import { backButton, HEIGHT, WIDTH, writeMessage } from './stage.ts';

/** Goals that a side needs to win. */
const WINS = 2;
/** Seconds until it is decided who begins, for which a turn is announced, and from a flick to the next turn. */
const DRAW = 3;
const SHOWS = 3;
const TURN = 5;
/** Seconds without a flick after which the player's discs blink as a reminder. */
const REMINDS = 7;
/**
 * The ball counts as inside a goal if it would still overlap the goal after moving this many pixels towards the field.
 */
const INSIDE = [25, -27];

/** A match on one device, on which two players take turns. */
export function localMatch(world: World): GameScreen {
  const { globals, sound, random } = world;
  const screen = new GameScreen('GameOFF', WIDTH, HEIGHT);
  screen.backdrop = 'yard';
  const pitch = new Pitch(screen, LOCAL, [0, 1], sound);
  world.bola = pitch.ball;
  world.discs = pitch.discs.map(({ thing }) => thing);
  const isWon = () => globals.PontosP1 >= WINS || globals.PontosP2 >= WINS;
  const aim = new Aim(world, screen, pitch, {
    width: 260,
    height: 130,
    beyond: 'disc',
    mayAim: ({ team }) => team === globals.Turno && !isWon(),
    flick({ body }, way) {
      const next = globals.Turno === 0 ? 1 : 0;
      body.applyImpulse(LOCAL.flick, way);
      sound.play('flick');
      globals.Turno = -1;
      screen.wait(TURN, () => {
        globals.Turno = next;
      });
    },
  });

  const winner = honours(screen, 210);
  const party = new Celebration(winner.air, random);
  const [left, right] = scoreBar(screen.layer('Layer 0'), 24);
  const info = screen.layer('info');
  const message = writeMessage(info, 114, 'Draw');
  const leave = (button: Thing) => () => {
    sound.play('back');
    button.remove();
    Object.assign(globals, newGlobals());
    screen.wait(0.2, () => world.go('Login'));
  };
  const back = backButton(info);
  const wideBack = info.picture('backWide', 640, 478, 140, 96, { visible: false });
  const restart = info.picture('restart', 640, 360, 128, 128, { visible: false });
  for (const button of [back, wideBack]) asButton(screen, button, leave(button));
  asButton(screen, restart, () => {
    sound.play('click');
    Object.assign(globals, newGlobals());
    world.go('GameOFF');
  });
  screen.back = leave(back);

  // A goal may have been counted while the player left the last match.
  Object.assign(globals, { Turno: -1, PontosP1: 0, PontosP2: 0 });
  screen.wait(DRAW, () => {
    globals.Turno = Math.floor(random() * 2);
    message.text = '';
  });

  /** Clears the message, unless a newer one is shown. */
  const clear = (text: string) => {
    if (message.text === text) message.text = '';
  };
  const announce = (turn: 0 | 1) => {
    const text = `Turn Player ${turn + 1}`;
    message.text = text;
    sound.play('turn', { volume: -6 });
    pitch.flash(turn, 2);
    screen.wait(SHOWS, () => clear(text));
  };
  /** True until the ball is back in the middle, because a slow ball may cross the line twice. */
  let isIn = false;
  const goal = (side: 0 | 1) => {
    const scorer = side === 0 ? 2 : 1;
    isIn = true;
    globals.Turno = -1;
    aim.drop();
    screen.wait(0.1, () => {
      pitch.takeBall();
      globals[`PontosP${scorer}`]++;
      sound.play('goal');
      const text = `Player${scorer} GOOOOAL`;
      message.text = text;
      party.isOn = true;
      screen.wait(5, () => {
        clear(text);
        pitch.layBall();
        isIn = false;
        globals.Turno = side;
        party.isOn = false;
      });
    });
    screen.wait(2, () => pitch.reset());
  };

  let idle = 0;
  screen.rule((seconds) => {
    const { Turno, PontosP1, PontosP2 } = globals;
    left.text = `Player1   ${PontosP1}`;
    right.text = `${PontosP2}    Player2`;
    const isLive = pitch.ballBody.enabled;
    for (const turn of [0, 1] as const)
      if (screen.once.now(`turn ${turn}`, !isWon() && isLive && Turno === turn)) announce(turn);
    idle = Turno >= 0 && !isWon() && !aim.isShown ? idle + seconds : 0;
    if (idle > REMINDS) {
      idle = 0;
      pitch.flash(Turno, 1);
    }
    pitch.care();
    for (const side of [0, 1] as const) if (isLive && !isIn && !isWon() && isInside(pitch, side)) goal(side);
    party.step(seconds);
    restart.visible = wideBack.visible = isWon();
    if (!isWon()) return;
    if (screen.once.now('won')) {
      sound.play('won');
      screenOpened();
    }
    winner.show(PontosP1 >= WINS ? 0 : 1, [PontosP1, PontosP2]);
    message.text = `Player${PontosP1 >= WINS ? 1 : 2} Wins!`;
  });
  return screen;
}

function isInside({ ball, goals }: Pitch, side: 0 | 1): boolean {
  const { width, height, angle, originX, originY, outline } = ball;
  const moved = { x: ball.x + INSIDE[side]!, y: ball.y, width, height, angle, originX, originY, outline };
  return overlap(moved, goals[side]!);
}
