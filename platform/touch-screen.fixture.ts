import { type PointerListener, Pointers } from './pointers.ts';

/** A touch screen for tests: it sends pointer events as a browser does. */
export function touchScreen(listener: PointerListener) {
  const element = document.body.appendChild(document.createElement('div'));
  new Pointers(element, listener);
  const tell = (type: string) => (pointerId: number, clientX: number, clientY: number) => {
    const event = { pointerId, pointerType: 'touch', clientX, clientY, bubbles: true };
    element.dispatchEvent(new PointerEvent(type, event));
  };
  return { press: tell('pointerdown'), move: tell('pointermove'), release: tell('pointerup') };
}
