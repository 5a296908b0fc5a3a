import type { TO_Object } from '../sprites/TO_Object.ts';

/** A finger, and its position in pixels of the stage. */
interface StageTouch {
  touchPointID: number;
  stageX: number;
  stageY: number;
}

interface Finger {
  id: number;
  x: number;
  y: number;
  /** Whether the finger was lifted. It still counts for one frame, so that a short tap works. */
  ended: boolean;
}

/**
 * The joystick. Fingers steer it up to `reach` pixels from its middle, except in the innermost `still` pixels. The knob
 * moves by `ring` pixels at most.
 */
const STICK = { x: 140, y: 440, reach: 150, still: 10, ring: 65 };
const BUTTON_REACH = 90;
const JUMP = { x: 710, y: 440 };
const KICK = { x: 560, y: 440 };

/** Windows may show more than the stage, and thumbs may rest beside or below it. They then hold the nearest control. */
const onStage = ({ x, y }: Finger) => ({ x: x < 0 ? 60 : x > 800 ? 750 : x, y: y > 500 ? STICK.y : y });

/** The joystick and the two buttons with which fingers steer the right player. */
export class TouchClass {
  TOUCH_LEFT = false;
  TOUCH_RIGHT = false;
  /** Whether a finger holds the button to jump. */
  TOUCH_BUT1 = false;
  /** Whether a finger holds the button to kick. */
  TOUCH_BUT2 = false;
  /** Whether a finger holds the joystick. */
  TOUCH_MOVE = false;
  /** In the order in which the fingers came down. */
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

  /** Called at the end of each frame: forgets the fingers that were lifted during it. */
  settle(): void {
    this.touchesList = this.touchesList.filter(({ ended }) => !ended);
  }

  /** Takes over the joystick and the buttons, which each kick-off creates again. */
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
    // A held button is smaller, as if it were pressed in.
    const held = [this.TOUCH_BUT1, this.TOUCH_BUT2];
    this.buttons.forEach((button, i) => {
      button.scale(held[i] ? 1.35 : 1.5);
    });
  }
}
