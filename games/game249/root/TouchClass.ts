import type { TO_Object } from '../sprites/TO_Object.ts';

/** A finger as the stage tells of it, in pixels of its own. */
interface StageTouch {
  touchPointID: number;
  stageX: number;
  stageY: number;
}

interface Finger {
  id: number;
  x: number;
  y: number;
  /** Lifted: a short tap still counts in the frame after it. */
  ended: boolean;
}

/** A finger is heard further away than the knob goes: that stays on its ring. */
const STICK = { x: 140, y: 440, reach: 150, still: 10, ring: 65 };
const BUTTON_REACH = 90;
const JUMP = { x: 710, y: 440 };
const KICK = { x: 560, y: 440 };

/** Thumbs also rest beside and below the stage, where windows show more than it: what lies nearest is held then. */
const onStage = ({ x, y }: Finger) => ({ x: x < 0 ? 60 : x > 800 ? 750 : x, y: y > 500 ? STICK.y : y });

/** The stick and the two buttons by which fingers steer the right player. */
export class TouchClass {
  TOUCH_LEFT = false;
  TOUCH_RIGHT = false;
  /** Jump. */
  TOUCH_BUT1 = false;
  /** Kick. */
  TOUCH_BUT2 = false;
  /** A finger holds the stick. */
  TOUCH_MOVE = false;
  /** In the order in which they touched down. */
  private touchesList: Finger[] = [];
  private knob: TO_Object | null = null;
  private buttons: TO_Object[] = [];

  onTouchBegin({ touchPointID: id, stageX: x, stageY: y }: StageTouch): void {
    this.touchesList.push({ id, x, y, ended: false });
  }

  onTouchMove({ touchPointID: id, stageX: x, stageY: y }: StageTouch): void {
    for (const finger of this.touchesList) if (finger.id === id && !finger.ended) Object.assign(finger, { x, y });
  }

  onTouchEnd({ touchPointID: id }: Pick<StageTouch, 'touchPointID'>, cancelled = false): void {
    for (const finger of this.touchesList) if (finger.id === id) finger.ended = true;
    if (cancelled) this.settle();
  }

  /** At the end of a frame: what was lifted in it is gone. */
  settle(): void {
    this.touchesList = this.touchesList.filter(({ ended }) => !ended);
  }

  /** A kick-off makes the pictures anew. */
  startTouchClips(back: TO_Object, knob: TO_Object, jump: TO_Object, kick: TO_Object): void {
    const places = [STICK, STICK, JUMP, KICK];
    [back, knob, jump, kick].forEach(({ position }, i) => {
      const { x, y } = places[i]!;
      Object.assign(position, { x, y });
    });
    this.knob = knob;
    this.buttons = [jump, kick];
    this.resetMove();
  }

  resetMove(): void {
    this.TOUCH_MOVE = false;
  }

  updateTouchClips(): void {
    this.TOUCH_LEFT = this.TOUCH_RIGHT = this.TOUCH_BUT1 = this.TOUCH_BUT2 = this.TOUCH_MOVE = false;
    let stick = STICK.x;
    for (const finger of this.touchesList) {
      const { x, y } = onStage(finger);
      const isNear = (place: { x: number; y: number }, reach: number) => Math.hypot(x - place.x, y - place.y) < reach;
      if (isNear(JUMP, BUTTON_REACH)) this.TOUCH_BUT1 = true;
      if (isNear(KICK, BUTTON_REACH)) this.TOUCH_BUT2 = true;
      if (this.TOUCH_MOVE || !isNear(STICK, STICK.reach)) continue;
      this.TOUCH_MOVE = true;
      this.TOUCH_LEFT = x < STICK.x - STICK.still;
      this.TOUCH_RIGHT = x > STICK.x + STICK.still;
      stick = Math.min(Math.max(Math.floor(finger.x), STICK.x - STICK.ring), STICK.x + STICK.ring);
    }
    if (this.knob) this.knob.position.x = stick;
    // A held button is pressed in.
    const held = [this.TOUCH_BUT1, this.TOUCH_BUT2];
    this.buttons.forEach((button, i) => {
      button.scale(held[i] ? 1.35 : 1.5);
    });
  }
}
