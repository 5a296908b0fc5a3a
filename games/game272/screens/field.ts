import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing, ThingOptions } from '../../../kits/event-sheet/scene/thing.ts';

/** Positions in the field's own units, from its middle: goal line, penalty spot, and the aim of the shown shot. */
const LINE = 19;
const SPOT = 56;
const AIM = { x: 52, y: -20 };
const SWEEP = 74;

/** Seconds until the aim stops, until it has risen, until the ball is in the goal, and until the end. */
export const SHOT = { aimed: 1.3, risen: 2.3, flown: 2.8, over: 4 } as const;
/** Seconds until the shooter kicks the ball, and until the keeper holds it. */
export const SAVE = { struck: 1.2, held: 1.7 } as const;

const share = (time: number, from: number, to: number) => Math.min(1, Math.max(0, (time - from) / (to - from)));

/** A small meadow with a goal, on which the game is explained. */
export class Field {
  constructor(
    private readonly layer: Layer,
    private readonly x: number,
    private readonly y: number,
    private readonly scale: number,
  ) {
    this.add('field', 0, 0, 290, 150);
    this.add('goalnet', 0, -14, 190, 73);
    this.add('goalframe', 0, -14, 190, 73);
  }

  private add(name: string, x: number, y: number, width: number, height: number, options?: ThingOptions): Thing {
    const { scale } = this;
    return this.layer.picture(name, this.x + x * scale, this.y + y * scale, width * scale, height * scale, options);
  }

  private put(thing: Thing, x: number, y: number): void {
    thing.x = this.x + x * this.scale;
    thing.y = this.y + y * this.scale;
  }

  /** Shows the ball after a share of its way from the penalty spot. */
  private fly(ball: Thing, to: { x: number; y: number }, way: number): void {
    this.put(ball, to.x * way, SPOT + (to.y - SPOT) * way);
    ball.zoom = 1 - 0.5 * way;
  }

  /**
   * Explains a shot: the aim moves sideways, rises while a finger is down, and the ball flies there. The returned
   * function shows one moment of this.
   */
  shot(): (time: number) => void {
    const aim = this.add('target', 0, LINE, 38, 38);
    const ball = this.add('ball', 0, SPOT, 24, 24);
    const hand = this.add('hand', 96, 44, 40, 58);
    return (time) => {
      const swept = 1 - share(time, 0, SHOT.aimed);
      const x = AIM.x + (SWEEP - AIM.x) * Math.sin(swept * 4.4) - 1.5 * SWEEP * swept * (1 - swept);
      this.put(aim, x, LINE + (AIM.y - LINE) * share(time, SHOT.aimed, SHOT.risen));
      aim.opacity = time < SHOT.flown ? 100 : 0;
      hand.zoom = time >= SHOT.aimed && time < SHOT.risen ? 0.84 : 1;
      this.fly(ball, AIM, share(time, SHOT.risen, SHOT.flown));
    };
  }

  /** Explains a save: a finger taps the ball's aim, and the keeper dives there. */
  save(): (time: number) => void {
    const to = { x: -62, y: -14 };
    const look = { originY: 112 / 210 };
    const keeper = [
      this.add('goalkeepernoshirt', 0, 3, 84, 77, look),
      this.add('goalkeepershirt', 0, 3, 84, 77, { ...look, tint: 0xff8a2a }),
    ];
    const ball = this.add('ball', 0, SPOT, 24, 24);
    const mark = this.add('playergoalietarget', to.x, to.y, 34, 34);
    const hand = this.add('hand', 60, 50, 40, 58);
    return (time) => {
      const dive = share(time, SAVE.struck + 0.1, SAVE.held);
      for (const part of keeper) {
        part.animation = dive > 0 ? 'HighParade' : 'Idle';
        part.frame = dive > 0 ? 3 + 6 * dive : (time * 8) % 10;
        this.put(part, -34 * dive, 3 - 9 * dive);
      }
      this.fly(ball, to, share(time, SAVE.struck, SAVE.held));
      // The finger comes from the right, taps, and moves away, so that the save is visible.
      const away = 1 - share(time, SAVE.struck - 0.5, SAVE.struck) + share(time, SAVE.struck + 0.3, SAVE.struck + 0.7);
      this.put(hand, to.x + 9 + 130 * away, to.y - 24 + 50 * away);
      const isDown = time > SAVE.struck && time < SAVE.struck + 0.3;
      hand.zoom = isDown ? 0.84 : 1;
      mark.opacity = isDown ? 100 : 0;
    };
  }
}
