import { screenOpened } from '../../platform/pointers.ts';
import type { Frame } from './rules/atlas.ts';
import { state } from './rules/state.ts';

// Buttons are placed in units of the overlay. A tap beside them counts for the whole screen.

interface Button {
  frame: Pick<Frame, 'w' | 'h'> | null;
  place: readonly [x: number, y: number, scale: number];
  handler: (() => void) | null;
}

const buttons: Button[] = [];
let screenHandler: (() => void) | null = null;

export const addButton = (frame: Button['frame'], place: Button['place'], handler: Button['handler']): void =>
  void buttons.push({ frame, place, handler });

/** The same buttons as separate lists, for scripts of the page. */
export const buttonLists = {
  get buttonsLaenge() {
    return buttons.length;
  },
  get buttonsARR() {
    return buttons.map(({ frame }) => frame);
  },
  get buttonPosARR() {
    return buttons.map(({ place }) => place);
  },
  get buttonHandlerARR() {
    return buttons.map(({ handler }) => handler);
  },
};

export function clearButtons(): void {
  buttons.length = 0;
}

export function setScreenButton(handler: (() => void) | null): void {
  screenOpened();
  screenHandler = handler;
}

export const pressScreen = (): void => screenHandler?.();

/** The first button at the place that was touched. */
export const buttonAt = (): Button | undefined =>
  buttons.find(({ frame, place: [x, y, scale], handler }) => {
    if (!frame || !handler) return false;
    const [right, bottom] = [x + frame.w * scale, y + frame.h * scale];
    return state.touchX >= x && state.touchX <= right && state.touchY >= y && state.touchY <= bottom;
  });

export function pressButton(): void {
  const button = buttonAt();
  if (button) button.handler?.();
  else pressScreen();
}
