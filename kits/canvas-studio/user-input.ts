import { codeOf } from '../../platform/keys.ts';
import { isFromBefore, presses, type Touch } from '../../platform/pointers.ts';
import type { RunningGame } from '../../platform/running-game.ts';
import type { ButtonDescriptor } from './buttons.ts';
import { HitArea, type HitCallback, type HitData, type RectPlace } from './hit-area.ts';

interface InputHooks {
  /** Converts window pixels to canvas pixels. */
  toCanvas(x: number, y: number): { x: number; y: number };
  /** Called before each press. A press proves that the page is visible. */
  pressed(): void;
  /** Called when the player's first press ends. From then on, browsers allow sound. */
  firstRelease(): void;
  /** Called for every movement, whether a button is held or not. Games use it for steering. */
  moved(x: number, y: number): void;
  /** Whether an area and its button are visible now. An invisible area can't be pressed. */
  shows(button: ButtonDescriptor | null): boolean;
  /** Whether two presses within half a second count as one, because an old browser reports some presses twice. */
  dropsDoubles(area: HitArea): boolean;
  /** Whether the player controls the race or match with this area. Such an area isn't a button. */
  plays(area: HitArea): boolean;
  /** A new area replaces an older one with the same name. */
  singleAreas?: boolean;
}

interface KeyRecord {
  id: string;
  callback: HitCallback;
  oData: HitData;
  keyCode: number;
}

const DOUBLE_PRESS = 500;

/** Handles touches, mouse and keys, and calls the callbacks of hit areas and keys. */
export class UserInput {
  readonly aHitAreas: HitArea[] = [];
  aKeys: KeyRecord[] = [];
  /** While set, presses, releases and moves are ignored. */
  pauseIsOn = false;
  /** Mouse pointer where nothing can be pressed. */
  restingCursor = 'default';
  private prevHitTime = 0;
  private hearsKeys = false;
  /** The player's first press has ended. */
  ios9FirstTouch = false;
  /** Counts presses and areas, to know which came first. */
  private order = 0;
  private readonly fingers = new Map<number, Touch & { order: number }>();

  constructor(
    private readonly canvas: HTMLCanvasElement,
    private readonly running: Pick<RunningGame, 'hearFingers' | 'hearKeys'>,
    private readonly hooks: InputHooks,
  ) {
    running.hearFingers(
      canvas,
      {
        press: (touch) => this.press(touch),
        move: (touch) => this.slide(touch),
        hover: (touch) => {
          this.steer(touch);
          this.showCursor(touch);
        },
        release: (touch, cancelled) => this.release(touch, cancelled),
      },
      hooks.toCanvas,
    );
  }

  /** The button that is held down now. */
  get pressedButton(): ButtonDescriptor | null {
    return this.aHitAreas.find((area) => area.aTouchIdentifiers.length > 0)?.button ?? null;
  }

  /** Where areas overlap, the one that was added first gets the press. */
  addHitArea(
    id: string,
    callback: HitCallback,
    oData: HitData | null,
    kind: 'image' | 'rect',
    place: ButtonDescriptor | RectPlace,
  ): void {
    if ((kind === 'rect') !== 'aRect' in place) throw new Error(`hit area ${id} is no ${kind}`);
    if (this.hooks.singleAreas) this.removeHitArea(id);
    this.aHitAreas.push(new HitArea(id, callback, oData ?? {}, place, ++this.order));
  }

  /** Removes all areas with this name. If one of them is held, its release is reported. */
  removeHitArea(id: string): void {
    const gone = this.aHitAreas.filter((area) => area.id === id);
    for (const area of gone) this.aHitAreas.splice(this.aHitAreas.indexOf(area), 1);
    for (const area of gone) this.take(area);
  }

  addKey(id: string, callback: HitCallback, oData: HitData | null, keyCode: number): void {
    if (!this.hearsKeys)
      this.running.hearKeys({
        press: (pressed) => this.keyChanged(pressed, true),
        // A key repeats only if the game has received its press. A key that was already held before the race began is
        // ignored.
        repeat: (held) => void this.keyChanged(held, true, ({ oData }) => oData.isDown === true),
        release: (released) => void this.keyChanged(released, false),
      });
    this.hearsKeys = true;
    this.aKeys.push({ id, callback, oData: oData ?? {}, keyCode });
    this.checkKeyFocus();
  }

  removeKey(id: string): void {
    const gone = this.aKeys.filter((key) => key.id === id);
    this.aKeys = this.aKeys.filter((key) => key.id !== id);
    for (const key of gone) this.take(key);
  }

  /** Gives the window the keyboard focus, for example after the player's return. */
  checkKeyFocus(): void {
    if (this.aKeys.length > 0) window.focus();
  }

  /** Removes all areas and keys, because a new screen begins without any. */
  clear(): void {
    this.setAside();
    this.restingCursor = 'default';
  }

  /** Removes all areas and keys. Returns a function that adds them again. */
  setAside(): () => void {
    const areas = this.aHitAreas.splice(0);
    const keys = this.aKeys;
    this.aKeys = [];
    for (const one of [...areas, ...keys]) this.take(one);
    return () => {
      for (const area of areas) area.since = ++this.order;
      this.aHitAreas.push(...areas);
      this.aKeys.push(...keys);
    };
  }

  /** Releases all areas without calling their callbacks. */
  resetAll(): void {
    for (const area of this.aHitAreas) {
      area.oData.isDown = false;
      area.oData.isBeingDragged = false;
      area.aTouchIdentifiers = [];
    }
  }

  /**
   * Scripts of the page can call `hitDown`, `move`, `hitUp` and `hitCancel` instead of using a finger. Positions are in
   * window pixels.
   */
  hitDown(event: Event | null, x: number, y: number, id = 0): void {
    this.press(this.reported(event, x, y, id));
  }

  move(event: Event | null, x: number, y: number, id = 0, isPressed = true): void {
    const touch = this.reported(event, x, y, id);
    if (isPressed) this.slide(touch);
    else this.steer(touch);
  }

  hitUp(event: Event | null, x: number, y: number, id = 0): void {
    this.release(this.reported(event, x, y, id), false);
  }

  hitCancel(event: Event | null, x: number, y: number, id = 0): void {
    this.release(this.reported(event, x, y, id), true);
  }

  private reported(event: Partial<Event> | null, x: number, y: number, id: number): Touch {
    event?.preventDefault?.();
    event?.stopPropagation?.();
    return { id, ...this.hooks.toCanvas(x, y) };
  }

  private press(touch: Touch): void {
    this.hooks.pressed();
    this.fingers.set(touch.id, { ...touch, order: ++this.order });
    if (this.pauseIsOn) return;
    this.hooks.moved(touch.x, touch.y);
    const now = Date.now();
    const area = this.areaAt(touch);
    if (area) {
      const { oData } = area;
      // A resting thumb must not prevent taps on a map, so its press ends here. In a race, a pedal under a thumb stays
      // pressed.
      if (oData.isDraggable && !this.hooks.plays(area) && area.aTouchIdentifiers.every(this.rests)) this.take(area);
      area.aTouchIdentifiers.push(touch.id);
      oData.hasLeft = false;
      if (!oData.isDown) {
        area.holder = touch.id;
        oData.isDown = true;
        oData.isBeingDragged = false;
        if (now - this.prevHitTime < DOUBLE_PRESS && this.hooks.dropsDoubles(area)) return;
        if (this.hooks.plays(area) || presses(touch, area.id, area.button?.leadsOut)) this.call(area, touch);
      }
    }
    this.prevHitTime = now;
  }

  private release(touch: Touch, cancelled: boolean): void {
    if (!this.ios9FirstTouch && !cancelled) {
      this.ios9FirstTouch = true;
      this.hooks.firstRelease();
    }
    this.fingers.delete(touch.id);
    if (this.pauseIsOn && !cancelled) return;
    for (const area of [...this.aHitAreas]) {
      if (!area.letGo(touch.id)) continue;
      area.oData.isDown = false;
      if (area.oData.multiTouch) this.call(area, touch);
    }
  }

  /** Ends the press of a removed area or key. Otherwise a finger that is still there would steer for ever. */
  private take(one: HitArea | KeyRecord): void {
    const { oData } = one;
    if (!oData.isDown) return;
    if (one instanceof HitArea) one.aTouchIdentifiers = [];
    oData.isDown = false;
    if (one instanceof HitArea && !oData.multiTouch) return;
    oData.isTaken = true;
    one.callback(one.id, oData);
    oData.isTaken = false;
  }

  private areaAt({ x, y }: Touch): HitArea | undefined {
    return this.aHitAreas.find((area) => area.contains(x, y, this.canvas) && this.hooks.shows(area.button));
  }

  private steer({ x, y }: Touch): void {
    if (!this.pauseIsOn) this.hooks.moved(x, y);
  }

  private showCursor(touch: Touch): void {
    const area = this.areaAt(touch);
    this.canvas.style.cursor = area && !area.oData.isDraggable ? 'pointer' : this.restingCursor;
  }

  private slide(touch: Touch): void {
    this.steer(touch);
    if (this.pauseIsOn) return;
    const finger = this.fingers.get(touch.id);
    if (finger) Object.assign(finger, touch);
    for (const area of [...this.aHitAreas]) {
      if (area.contains(touch.x, touch.y, this.canvas)) this.moveWithin(area, touch);
      else this.moveOutside(area, touch);
    }
  }

  private moveWithin(area: HitArea, touch: Touch): void {
    const { oData } = area;
    const isOlder = (this.fingers.get(touch.id)?.order ?? 0) < area.since;
    // The finger came down before the player could see the screen.
    const isUnseen = isFromBefore(touch) && !this.hooks.plays(area);
    if (!oData.isDraggable || isOlder || isUnseen || !this.hooks.shows(area.button)) return;
    oData.hasLeft = false;
    if (!this.drags(area, touch.id)) return;
    if (!oData.isDown || area.holder !== touch.id) {
      area.holder = touch.id;
      oData.isDown = true;
      if (oData.multiTouch) this.call(area, touch);
    }
    oData.isBeingDragged = true;
    this.call(area, touch);
    oData.isBeingDragged = false;
  }

  /**
   * Whether this finger drags the area. If several fingers are on the area, only the first one drags. Otherwise the
   * reported position would jump between them. But a thumb that only rests there, for example to hold the phone, gives
   * way to a finger that moves.
   */
  private drags(area: HitArea, id: number): boolean {
    const rests = this.rests(id);
    if (!rests && !area.oData.isPedal)
      area.aTouchIdentifiers = area.aTouchIdentifiers.filter((one) => one === id || !this.rests(one));
    const { aTouchIdentifiers: on } = area;
    if (on.length === 0 || !(rests || on.includes(id))) on.push(id);
    return on[0] === id;
  }

  private readonly rests = (id: number): boolean => this.fingers.has(id) && !this.fingers.get(id)?.moved;

  private moveOutside(area: HitArea, touch: Touch): void {
    if (!area.letGo(touch.id)) return;
    area.oData.hasLeft = true;
    area.oData.isDown = false;
    if (area.oData.multiTouch) this.call(area, touch);
  }

  private call(area: HitArea, { x, y }: Touch): void {
    Object.assign(area.oData, { x, y });
    area.callback(area.id, area.oData);
  }

  private keyChanged(code: string, isDown: boolean, counts: (key: KeyRecord) => boolean = () => true): boolean {
    const keys = this.aKeys.filter((key) => codeOf(key) === code && counts(key));
    for (const { id, callback, oData } of keys) {
      oData.isDown = isDown;
      callback(id, oData);
    }
    return keys.length > 0;
  }
}
