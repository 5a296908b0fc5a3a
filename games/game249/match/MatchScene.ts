import type { Body } from 'planck';
import type { Main } from '../root/Main.ts';
import type { Goal } from '../rules/goals.ts';
import { BASE_FRAME_GUI_TEXT_NUMS, getBase } from '../sprites/frame-groups.ts';
import { TO_Object } from '../sprites/TO_Object.ts';
import type { BoxWorld } from './BoxWorld.ts';
import type { BallRecord } from './ball-kinds.ts';

/** The y of all shadows, and the height above it from which a body has no shadow. */
const GROUND = 386;
const HIGHEST = 256;

/** The main sprites of a match, except the players: ground, ball, goals, obstacles, buttons and banner. */
export class MatchScene {
  readonly ball: TO_Object;
  readonly backBut: TO_Object;
  readonly pauseBut: TO_Object;
  /** Sprites that cover the match during the player's pause. The last one is the button to go on. */
  private readonly pause: readonly TO_Object[];
  private readonly endClip: TO_Object;
  /** The streak behind a power shot. */
  private readonly tail: TO_Object;
  private readonly goals: { left: TO_Object; right: TO_Object };
  /** Sprites that turn with their bodies. */
  private readonly turning: readonly (readonly [TO_Object, Body])[];
  private readonly shadows: readonly (readonly [TO_Object, () => Body])[];
  private digit = 4;

  constructor(main: Main, box: BoxWorld, night: boolean) {
    const { displayWorld: world } = main;
    const add = (x: number, y: number, offX: number, offY: number, picture: string, depth: number, scale = 1) =>
      world.add(new TO_Object(x, y, offX, offY, getBase(picture), 0, depth, scale, Math.abs(scale)));
    add(0, -120, 0, 0, night ? 'inGameBgTop2' : 'inGameBgTop', 10);
    add(0, 339, 0, 0, 'inGameBgPitch', 10);
    add(0, 0, 20, 0, 'wallEdges', 20);
    add(800, 0, 20, 0, 'wallEdges', 20, -1);

    this.endClip = add(-400, 140, 18, 18, 'guiNumsBig', 9000, 2);
    this.shadows = [
      ...[0, 1].map((player) => [add(0, GROUND, 32, 8, 'shadow', 25), () => box.pList[player]!] as const),
      [add(0, GROUND, 32, 8, 'shadow', 25, 0.55), () => box.B2Ball],
    ];
    this.turning = box.obstacles.map(({ body, width, height, round }) => {
      const form = round ? 'circ' : height > width ? 'tall' : 'rect';
      const picture = `obst_${form}${night ? '2' : ''}`;
      const { x, y } = body.getPosition();
      const sprite = add(x, y, 50, 50, picture, 6000);
      sprite.scale(width / 100, height / 100);
      return [sprite, body] as const;
    });
    this.tail = add(400, 130, 140, 22, 'fireTail', 2990);
    this.ball = add(400, 130, 24, 24, 'ballSheet', 3000, 0.6);
    this.goals = { left: add(0, 389, 0, 175, 'goalSheet', 6000), right: add(800, 389, 0, 175, 'goalSheet', 6000) };
    add(400, 0, 83, 0, 'timeGfk', 8001);
    // Obstacles may cover the rail, but never the score.
    add(-1, 7, 0, 0, 'scorePlate', 8001);
    add(801, 7, 0, 0, 'scorePlate', 8001, -1);
    if (main.TWO_PLAYER) add(400, 424, 98, 0, 'guideButUp1', 3000);
    else if (main.IS_DESKTOP) add(400, 442, 125, 25, 'guideButUp0', 3000);
    const touchClips = [
      add(0, 0, 65, 65, 'joyStickBack', 7000),
      add(0, 0, 33, 33, 'joyStickFrontBlank', 7001),
      add(0, 0, 33, 33, 'joyStickKick', 7001, 1.5),
      add(0, 0, 33, 33, 'joyStickFront', 7001, 1.5),
    ] as const;
    // Players with a keyboard need no joystick and no buttons.
    for (const clip of touchClips) clip.ACTIVE = !main.IS_DESKTOP;
    main.touch.startTouchClips(...touchClips);
    this.backBut = add(270, 45, 40, 40, 'butBack', 7000);
    this.pauseBut = add(530, 45, 40, 40, 'butPause', 7000);
    this.pause = [
      add(400, 250, 10, 10, 'veil', 9400, 100),
      add(400, 140, 150, 45, 'pausedPlate', 9500, 1.2),
      add(400, 250, 48, 48, 'playBut', 9500, 1.4),
    ];
    this.showPause(false);
  }

  showPause(isPaused: boolean): void {
    for (const sign of this.pause) sign.ACTIVE = isPaused;
  }

  /** Moves all sprites to their bodies. */
  follow(ball: Body, goalLeft: Goal, goalRight: Goal, isPowerShot: boolean): void {
    const { x, y } = ball.getPosition();
    const [dx, dy] = [x - this.ball.position.x, y - this.ball.position.y];
    // A power shot can push the ball against a wall, where it doesn't move. Then it has no streak.
    this.tail.ACTIVE = isPowerShot && Math.hypot(dx, dy) > 2;
    this.tail.myAngle = Math.atan2(dy, dx);
    for (const sprite of [this.ball, this.tail]) Object.assign(sprite.position, { x, y });
    this.ball.myAngle = ball.getAngle();
    this.goals.left.scale(goalLeft.scale);
    this.goals.right.scale(goalRight.scale);
    for (const [sprite, body] of this.turning) sprite.myAngle = body.getAngle();
    for (const [shadow, body] of this.shadows) {
      const { x, y } = body().getPosition();
      shadow.position.x = x;
      // A shadow shrinks with height, because sprites can't fade.
      const size = Math.max(0, 1 - (GROUND - y) / HIGHEST);
      shadow.scale(size * (body() === ball ? 0.55 : 1));
    }
  }

  showBall({ frame, scale }: BallRecord): void {
    this.ball.animFrame = frame;
    this.ball.scale(scale);
  }

  slideBanner(): void {
    const { position } = this.endClip;
    position.x += (400 - position.x) / 5;
  }

  /** Shows the next digit of 3, 2, 1. */
  countDown(): void {
    this.endClip.position.x = -100;
    this.endClip.baseFrame = BASE_FRAME_GUI_TEXT_NUMS + Math.max(0, --this.digit);
  }

  hideBanner(): void {
    this.endClip.ACTIVE = false;
  }

  /** Shows a picture as banner. It slides in from `x`. */
  banner(picture: string, x: number, y: number): void {
    const { endClip } = this;
    Object.assign(endClip, { ACTIVE: true, baseFrame: getBase(picture), offX: 210, offY: 50 });
    Object.assign(endClip.position, { x, y });
    endClip.scale(1);
  }
}
