import type { Looks } from '../../../kits/canvas-studio/race/garage.ts';
import { type Machine, tune } from '../../../kits/canvas-studio/race/machine.ts';
import { RaceVehicle } from '../../../kits/canvas-studio/race/race-vehicle.ts';
import type { Racer } from '../../../kits/canvas-studio/race/racer.ts';
import { back, elastic, expo, quad } from '../../../platform/ease.ts';
import { wholeBetween } from '../../../platform/random.ts';
import type { Tween, TweenOptions, Tweens } from '../../../platform/tweens.ts';
import type { BodyName, PictureName } from '../assets.ts';
import type { MonsterTrucks } from '../world.ts';

type Shown = Machine & Looks;

const RADIAN = Math.PI / 180;
/**
 * Pixels at scale 1: distance of both axles from the truck's middle and from the ground, and the end of the exhaust
 * pipe.
 */
const AXLE = { across: 123, high: 71 };
const PIPE = { x: -33, y: -120 };
/** X of the point around which chassis, body and flag turn. It is in front of the rear axle. */
const PIVOT = -83;
/** Position of the lower right corner of each model's flag. */
const aPartsPosData = [
  { flagX: 143, flagY: -196 },
  { flagX: 146, flagY: -205 },
  { flagX: -180, flagY: -218 },
  { flagX: -173, flagY: -236 },
  { flagX: -20, flagY: -239 },
  { flagX: 60, flagY: -252 },
  { flagX: 147, flagY: -199 },
  { flagX: 146, flagY: -195 },
  { flagX: -153, flagY: -214 },
  { flagX: 156, flagY: -194 },
  { flagX: -19, flagY: -243 },
  { flagX: 125, flagY: -230 },
];

/** A monster truck from the side: it leans, jumps and lands. */
export class TruckElement extends RaceVehicle {
  /** Height in pixels: negative in the air, positive while the springs are pressed down. */
  jumpHeight = 0;
  /** Additional height of the front wheel in pixels, negative upwards. */
  frontWheelHeight = 0;
  curJumpBonus = 0;
  prevSpeed = 0;
  jumpTween0: Tween | null = null;
  jumpTween1: Tween | null = null;
  jumpTween2: Tween | null = null;
  readonly aPartsPosData = aPartsPosData;
  readonly exhaustX = PIPE.x;
  readonly exhaustY = PIPE.y;

  constructor(
    private readonly game: MonsterTrucks,
    isUser: boolean,
    override readonly oCarTypeData: Shown,
    /** Null in menus. */
    readonly racer: Racer | null = null,
    private readonly time: Tweens = game.studio.tweens,
    /** Called when the truck is back on the ground. */
    private readonly landed: (truck: TruckElement) => void = () => undefined,
  ) {
    super(isUser, oCarTypeData, isUser ? 303 : 240, isUser ? 0.78 : 0.655, time, elastic.out);
    tune(oCarTypeData);
  }

  /** 1 while the truck is in the air, where its wheels don't push it. */
  get jumpState(): number {
    return this.racer?.isAirborne ? 1 : 0;
  }

  set jumpState(state) {
    if (this.racer) this.racer.isAirborne = state === 1;
  }

  /** A point behind the end of the exhaust pipe. `behind` is the distance in pixels at scale 1. */
  exhaust(behind: number): { x: number; y: number } {
    const { x, y, scale, jumpHeight } = this;
    return { x: x + (PIPE.x - behind) * scale, y: y + (PIPE.y + jumpHeight) * scale };
  }

  /** Lets the truck drop into place in the garage. */
  staticLand(): void {
    this.stopJump();
    Object.assign(this, { frontWheelHeight: -20, jumpHeight: -30 });
    this.bodyRot = this.bodyRotTarg = -5 * RADIAN;
    const bounce = () => {
      this.jumpTween2 = this.to({ jumpHeight: 0 }, 1.5, { ease: elastic.out });
    };
    this.jumpTween2 = this.to({ jumpHeight: 10 }, 0.3, { ease: quad.in, done: bounce });
    this.settle(0.3);
  }

  /** Jumps from a ramp. A fast and light truck flies higher and longer. */
  jump(): void {
    const { audio, world } = this.game.studio;
    if (this.isUser) audio.playSound(`jump${wholeBetween(world.random, 0, 2)}`);
    this.stopJump();
    this.rotTween?.stop();
    this.jumpState = 1;
    this.curJumpBonus = 0;
    const nose = Math.max(10, Math.min(35, world.random() * (5 + this.prevSpeed / 5)));
    const turn = -nose * RADIAN;
    this.jumpTween0 = this.to({ frontWheelHeight: -3 * nose }, 0.1, { ease: expo.out });
    this.jumpTween1 = this.to({ bodyRot: turn, bodyRotTarg: turn }, 0.2, { ease: quad.out });
    this.jumpTween2 = this.to({ jumpHeight: -this.height }, 0.5, { ease: quad.out, done: () => this.fall() });
  }

  /** Moves the truck by one frame of the race. */
  update(): void {
    const { racer, jumpState, game } = this;
    if (!game.scene) return;
    const view = game.scene.viewOf(this);
    const seconds = game.studio.delta;
    this.lean(seconds);
    if (jumpState === 1 && this.isUser) this.curJumpBonus += 300 * seconds;
    if (view.race.clockIsOn && racer) {
      // In the first frame after a pause no time has passed, so the truck keeps its angle.
      if (jumpState === 0 && seconds > 0)
        this.bodyRotTarg = Math.max((this.prevSpeed - racer.speed) / 2 / seconds, -7) * RADIAN;
      this.prevSpeed = racer.speed;
    }
    this.takePlace(seconds, view);
    if (!view.race.clockIsOn) this.wheelRot = this.bodyRot;
  }

  render(withBody = true): void {
    const { pictures, trucks } = this.game;
    const { x, y, scale, bodyRot, jumpHeight, frontWheelHeight, wheelRot, oCarTypeData: truck } = this;
    pictures.centred('shadow', x, y, scale);
    const chassis = pictures.frame('frame0');
    this.turned(Math.min(bodyRot, 0.2), () =>
      pictures.at('frame0', -PIVOT - chassis.width / 2, -chassis.height, chassis.width, chassis.height),
    );
    if (withBody)
      this.turned(bodyRot, () => {
        const name = `colour${truck.colour}` as BodyName;
        const sheet = trucks[truck.body]!;
        const body = sheet.frame(name);
        sheet.at(name, -PIVOT - body.width / 2, -70 - body.height);
        const flag = `flag${truck.shadow}` as PictureName;
        const cloth = pictures.frame(flag);
        const { flagX, flagY } = aPartsPosData[truck.body]!;
        pictures.at(flag, flagX - PIVOT - cloth.width, flagY + AXLE.high - cloth.height);
      });
    const wheel = (across: number, lift: number) => {
      const high = y + (Math.min(lift, 0) - AXLE.high) * scale;
      pictures.turned(`rim${truck.rims}` as PictureName, x + across * scale, high, wheelRot, scale);
    };
    wheel(-AXLE.across, jumpHeight);
    wheel(AXLE.across + Math.min(frontWheelHeight, 0) / 6, frontWheelHeight + jumpHeight);
    if (this.racer && this.racer.nitroBoost > 0) this.renderJet(this.racer.nitroBoost);
  }

  private get height(): number {
    return Math.max(0.8 * this.prevSpeed + 45 * (1 - this.oCarTypeData.weight), 90);
  }

  private fall(): void {
    const seconds = Math.min(this.prevSpeed / 300 + 0.25 * (1 - this.oCarTypeData.weight), 0.7);
    const sunk = Math.min(this.height / 4, 50);
    this.jumpTween2 = this.to({ jumpHeight: sunk }, seconds, { ease: quad.in, done: () => this.land() });
    this.settle(seconds);
  }

  private land(): void {
    this.jumpState = 0;
    this.landed(this);
    this.jumpTween2 = this.to({ jumpHeight: 0 }, 3, { ease: elastic.out });
  }

  /** The nose comes down after the rear wheels. `seconds` is both the delay and the duration. */
  private settle(seconds: number): void {
    const later = { delay: seconds, ease: back.out };
    this.jumpTween0 = this.to({ frontWheelHeight: 0 }, seconds, later);
    this.jumpTween1 = this.to({ bodyRot: 0, bodyRotTarg: 0 }, seconds, later);
  }

  private stopJump(): void {
    for (const tween of [this.jumpTween0, this.jumpTween1, this.jumpTween2]) tween?.stop();
  }

  private to(fields: Partial<Record<Moving, number>>, seconds: number, options: TweenOptions): Tween {
    return this.time.to(this, fields, seconds, options);
  }

  /** Draws at the truck's scale, turned around `PIVOT`. */
  private turned(turn: number, draw: () => void): void {
    const { ctx } = this.game.studio;
    const { x, y, scale, jumpHeight } = this;
    ctx.save();
    ctx.translate(x + PIVOT * scale, y + (jumpHeight - AXLE.high) * scale);
    ctx.rotate(turn);
    ctx.scale(scale, scale);
    draw();
    ctx.restore();
  }

  /** Draws the flame of the nitro. It is longer with a stronger boost, and its height flickers. */
  private renderJet(boost: number): void {
    const { pictures, studio } = this.game;
    const { width, height } = pictures.frame('nitroJet');
    const { x, y } = this.exhaust(0);
    const long = width * 2 * boost * this.scale;
    const high = height * (3 * studio.world.random() + 1) * this.scale;
    pictures.at('nitroJet', x - long, y - high / 2, long, high);
  }
}

type Moving = 'frontWheelHeight' | 'jumpHeight' | 'bodyRot' | 'bodyRotTarg';
