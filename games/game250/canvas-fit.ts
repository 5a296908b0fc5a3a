import { windowSize } from '../../platform/window-size.ts';
import { alignCamera } from './rules/camera.ts';
import { resetRoad } from './rules/pitch.ts';
import { state } from './rules/state.ts';

// The game's canvas is 960 pixels high (480 on slow devices), and its width fits the window. Everything that stands on
// the pitch is drawn on a second canvas in front of it, which has as many pixels as the display.

/**
 * Greatest number of pixels of the front canvas per pixel of the page. Nobody would see more. Slow devices draw fewer.
 */
const DENSITY = { fine: 2, coarse: 1.4 };

/** The background beside the game in wide windows. */
const BESIDE = 'var(--shade, none), #24306e url("images/hintergrund_kachel.webp") center / auto 100%';

/**
 * A mask that fades out both sides of a canvas. The ground fades further inside than the front canvas. Otherwise the
 * sky would shine through the stands.
 */
const softEdges = (from: number, to: number): string =>
  `linear-gradient(90deg, transparent ${from}%, #000 ${to}%, #000 ${100 - to}%, transparent ${100 - from}%)`;
const [GROUND_EDGES, FRONT_EDGES] = [softEdges(2, 9), softEdges(0, 2)];

/**
 * The shade beside the game while the title is shown. It matches the title's own shade on the canvas. Where the canvas
 * fades out, both together look like one shade.
 */
const SHADE = `linear-gradient(90deg, ${['', '100% - '].flatMap((end) => {
  const stops = [1, 0.87, 0.69, 0.43, 0].map(
    (part, i) => `rgba(18, 26, 92, ${0.56 * part}) calc(${end}(var(--beside) + ${i / 4} * var(--soft)))`,
  );
  return end ? stops.reverse() : stops;
})})`;

export interface Surface {
  /** Fills the whole window. */
  field: HTMLElement;
  canvas: HTMLCanvasElement;
  ground: CanvasRenderingContext2D;
  front: CanvasRenderingContext2D;
  buffer: HTMLCanvasElement;
}

export function openSurface(): Surface {
  const newCanvas = () => document.createElement('canvas');
  const field = document.createElement('div');
  Object.assign(field.style, { position: 'absolute', left: '0', top: '0', width: '100%', height: '100%' });
  const canvas = newCanvas();
  canvas.id = 'canvas';
  const front = newCanvas();
  front.style.position = 'absolute';
  field.append(canvas, front);
  document.body.append(field);
  return { field, canvas, ground: canvas.getContext('2d')!, front: front.getContext('2d')!, buffer: newCanvas() };
}

/** Turns the shade beside the game on or off. */
export function shadeBeside({ field }: Surface, on: boolean): void {
  field.style.setProperty('--shade', on ? SHADE : 'none');
}

/** In an upright window the game fills everything. Otherwise it keeps its shape in the middle. */
export function fitToWindow(surface: Surface): void {
  const { width, height } = windowSize();
  state.portrait = width <= height;
  modusHD(state.HDaktiv);
  const wide = state.portrait ? width : (height * state.DESIGN_WIDTH) / state.DESIGN_HEIGHT;
  const left = state.portrait ? 0 : Math.trunc((width - wide) / 2);
  ausgleichAspectRatio(wide, height);
  for (const { style } of [surface.canvas, surface.front.canvas])
    Object.assign(style, { width: `${wide}px`, height: `${height}px`, left: `${left}px`, top: '0px' });
  surface.canvas.style.webkitMaskImage = state.portrait ? 'none' : GROUND_EDGES;
  surface.front.canvas.style.webkitMaskImage = state.portrait ? 'none' : FRONT_EDGES;
  surface.field.style.setProperty('--beside', `${left}px`);
  surface.field.style.setProperty('--soft', `${wide / 50}px`);
  surface.field.style.background = state.portrait ? '#24306e' : BESIDE;
  state.skaleFaktorX = state.WEITE / wide;
  state.skaleFaktorY = state.HOEHE / height;
  state.zentrierungsVersatzX = left * state.skaleFaktorX;
  resetGlobal(surface, height);
}

function modusHD(on: boolean): void {
  state.HOEHE = state.MINDEST_HEIGHT * (on ? 2 : 1);
}

/** Gives the canvas the shape of its place, so that nothing is stretched. */
function ausgleichAspectRatio(wide: number, high: number): void {
  state.WEITE = Math.max(1, Math.round((state.HOEHE * wide) / Math.max(1, high)));
}

function resetGlobal({ canvas, ground, front, buffer }: Surface, height: number): void {
  for (const one of [canvas, buffer]) {
    one.width = state.WEITE;
    one.height = state.HOEHE;
  }
  state.widthHalf = Math.trunc(state.WEITE / 2);
  state.heightHalf = Math.trunc(state.HOEHE / 2);
  state.resolutionC = state.HOEHE / state.MINDEST_HEIGHT;
  state.MINDEST_WIDTH = state.WEITE / state.resolutionC;
  const density = Math.min(state.HDaktiv ? DENSITY.fine : DENSITY.coarse, window.devicePixelRatio || 1);
  const k = (height * density) / state.HOEHE;
  front.canvas.width = Math.round(state.WEITE * k);
  front.canvas.height = Math.round(state.HOEHE * k);
  front.setTransform(front.canvas.width / state.WEITE, 0, 0, front.canvas.height / state.HOEHE, 0, 0);
  for (const name of ['lanes', 'roadWidth', 'cameraHeight', 'drawDistance', 'fieldOfView', 'segmentLength'] as const)
    state[name] = Math.round(state[name]);
  state.rumbleLength = Math.round(state.rumbleLength);
  alignCamera();
  // A canvas loses these settings when its size changes.
  for (const context of [ground, front]) {
    context.imageSmoothingEnabled = state.bildSmoothing;
    context.imageSmoothingQuality = 'high';
  }
  if (state.segments.length === 0) resetRoad();
}
