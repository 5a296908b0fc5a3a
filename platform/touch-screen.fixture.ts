import { type PointerListener, Pointers } from './pointers.ts';

/** A screen and its fingers, as a browser tells of them. */
export function touchScreen(listener: PointerListener) {
  const element = document.body.appendChild(document.createElement('div'));
  new Pointers(element, listener);
  const tell = (type: string) => (pointerId: number, clientX: number, clientY: number) => {
    const event = { pointerId, pointerType: 'touch', clientX, clientY, bubbles: true };
    element.dispatchEvent(new PointerEvent(type, event));
  };
  return { press: tell('pointerdown'), move: tell('pointermove'), release: tell('pointerup') };
}
