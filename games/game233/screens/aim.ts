import { angleTo } from '../../../kits/event-sheet/geometry/angles.ts';
import { overlap } from '../../../kits/event-sheet/geometry/overlap.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { OUTLINES } from '../rules/pitch.ts';
import type { World } from '../world.ts';
import { FlickLesson } from './flick-lesson.ts';
import type { Disc, Pitch } from './pitch.ts';

interface Aiming {
  /** Size of the arrow's picture on this table. */
  width: number;
  height: number;
  /** What the finger must leave before it can flick: the whole disc, or only the foot of the arrow. */
  beyond: 'disc' | 'arrow';
  mayAim(disc: Disc): boolean;
  /** Called when the player flicks a disc in the direction `way`. */
  flick(disc: Disc, way: number): void;
}

/** The player drags away from a disc and lifts the finger. Until then, an arrow on the disc shows where it will fly. */
export class Aim {
  readonly arrow: Thing;
  readonly point: Thing;
  private disc: Disc | undefined;

  constructor(
    world: World,
    screen: GameScreen,
    pitch: Pitch,
    private readonly aiming: Aiming,
  ) {
    const { width, height, mayAim, flick } = aiming;
    const { discs } = pitch;
    const layer = screen.layer('Mira');
    this.arrow = layer.picture('arrow', 0, 0, width, height, {
      originX: 0.25,
      outline: OUTLINES.arrow,
      visible: false,
    });
    this.point = layer.picture('chip', 0, 0, 64, 64, { outline: OUTLINES.aim, visible: false });
    const lesson = new FlickLesson(screen.layer('lesson'), pitch, width, height);
    let finger = -1;
    for (const disc of discs)
      screen.touches.onStart(disc.thing, ({ id, x, y }) => {
        if (this.disc || !mayAim(disc)) return;
        finger = id;
        for (const { blink } of discs) blink.stop();
        this.disc = disc;
        this.arrow.place(disc.thing.x, disc.thing.y);
        this.point.place(x, y);
        this.turn();
      });
    screen.touches.onEnd(undefined, ({ id }) => {
      const { disc, arrow } = this;
      if (!disc || id !== finger) return;
      const isFree = this.isFree;
      this.drop();
      if (!isFree || !mayAim(disc)) return;
      world.hasFlicked = true;
      flick(disc, arrow.angle);
    });
    screen.rule((seconds) => {
      lesson.step(seconds, this.disc || world.hasFlicked ? [] : discs.filter(mayAim));
      if (!this.disc) return;
      const down = screen.touches.down.find(({ id }) => id === finger);
      // The turn may be over, or the system may have ended the touch.
      if (!down || !mayAim(this.disc)) {
        this.drop();
        return;
      }
      Object.assign(this.arrow, { x: this.disc.thing.x, y: this.disc.thing.y });
      Object.assign(this.point, { x: down.x, y: down.y });
      this.turn();
    });
  }

  get isShown(): boolean {
    return this.disc !== undefined;
  }

  drop(): void {
    this.disc = undefined;
    this.arrow.visible = this.point.visible = false;
  }

  /** Whether the finger has left the disc. */
  private get isFree(): boolean {
    const { disc, point, arrow, aiming } = this;
    return disc !== undefined && !overlap(point, aiming.beyond === 'disc' ? disc.thing : arrow);
  }

  private turn(): void {
    const { arrow, point, disc } = this;
    if (!disc) return;
    arrow.angle = angleTo(disc.thing, point) + 180;
    arrow.visible = point.visible = true;
    // The arrow is pale until lifting the finger would flick the disc.
    arrow.opacity = this.isFree ? 100 : 45;
  }
}
