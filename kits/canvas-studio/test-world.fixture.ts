import { seeded } from '../../platform/random.ts';
import { fakeHost, handFrames, silentSounds } from '../../tools/bed/fakes.ts';
import type { Picture } from './frames.ts';
import type { Studio } from './studio.ts';
import type { World } from './world.ts';

const PHONE = 'Mozilla/5.0 (Linux; Android 13; Phone) AppleWebKit/537.36 Chrome/120.0 Mobile Safari/537.36';
const DESKTOP = 'Mozilla/5.0 (X11; Linux x86_64) AppleWebKit/537.36 Chrome/120.0 Safari/537.36';

/** A drawing context that accepts all calls and draws nothing. */
function blindContext(canvas: HTMLCanvasElement): CanvasRenderingContext2D {
  return new Proxy({ canvas } as Record<string, unknown>, {
    get: (fields, name) => (name in fields ? fields[name as string] : () => undefined),
  }) as unknown as CanvasRenderingContext2D;
}

/**
 * Everything that a game needs in a test. The test triggers the frames, the host records every call, and there are no
 * real sounds or pictures.
 */
export function testWorld({ touch = false, stored = {} }: { touch?: boolean; stored?: Record<string, string> } = {}) {
  const canvas = document.createElement('canvas');
  document.body.replaceChildren(canvas);
  HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement) {
    return blindContext(this) as never;
  };
  const host = fakeHost(stored);
  const frames = handFrames();
  // Time passes only with the frames, so that the kit gets the right time between two taps.
  const from = performance.now() + 1000;
  performance.now = () => from + frames.now;
  const sounds = silentSounds();
  const world: World = {
    canvas,
    page: host.page,
    agent: touch ? PHONE : DESKTOP,
    hasAudioContext: true,
    frames,
    sounds: (silence) => Object.assign(sounds, { silence }),
    random: seeded('test'),
    fetching: { image: async () => ({ width: 1500, height: 1500 }) as Picture, text: async () => null },
  };
  return { world, host, frames, sounds };
}

const pointer = (studio: Studio, type: string, x: number, y: number, id = 1) =>
  studio.canvas.dispatchEvent(
    new PointerEvent(type, {
      bubbles: true,
      pointerId: id,
      pointerType: studio.device.isMobile ? 'touch' : 'mouse',
      buttons: 1,
      clientX: x / studio.fitted.canvasScale + studio.fitted.canvasX,
      clientY: y / studio.fitted.canvasScale + studio.fitted.canvasY,
    }),
  );

/** Fingers or the mouse on the canvas. All positions are in canvas pixels. */
export const hand = (studio: Studio) => ({
  down: (x: number, y: number, id?: number) => pointer(studio, 'pointerdown', x, y, id),
  move: (x: number, y: number, id?: number) => pointer(studio, 'pointermove', x, y, id),
  up: (x: number, y: number, id?: number) => pointer(studio, 'pointerup', x, y, id),
  /** Taps the middle of the first area with this name. */
  tap(area: string) {
    const found = studio.userInput.aHitAreas.find((one) => one.id === area);
    if (!found) throw new Error(`no area is called ${area}`);
    const [x, y] = found.middle(studio.canvas);
    pointer(studio, 'pointerdown', x, y);
    pointer(studio, 'pointerup', x, y);
  },
});
