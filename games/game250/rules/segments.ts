import type { Frame } from './atlas.ts';
import { type ColourSet, type ScreenPoint, type Segment, type SpriteRecord, state } from './state.ts';

// The pitch is a straight row of segments of equal length. Everything that stands on it belongs to a segment.

const LINE = '#f4f7ff';
const COLORS = {
  DARK: { gras: 0, linie: LINE, strasse: '#5b6070', spur: LINE },
  LIGHT: { gras: 1, linie: LINE, strasse: '#666b7c', spur: LINE },
  /** The light stripe on which the goal stands. */
  GOAL: { gras: 2, linie: LINE, strasse: '#666b7c', spur: LINE },
} satisfies Record<string, ColourSet>;

const point = (y: number, z: number): ScreenPoint => ({
  world: { y, z },
  camera: { x: 0, y: 0, z: 0 },
  scr: { x: 0, y: 0, w: 0, skal: 0 },
});

function colourOf(n: number): ColourSet {
  if (Math.floor(n / state.rumbleLength) % 2) return COLORS.DARK;
  return n >= state.torSegment && n <= state.torSegment + 3 ? COLORS.GOAL : COLORS.LIGHT;
}

export const lastY = (): number => state.segments[state.segments.length - 1]?.p2.world.y ?? 0;

/** Adds a segment whose far end has the height `y`. With `zielRasterEin` the height is at least `zielRasterWert`. */
export function addSegment(curve: number, y: number): void {
  if (state.zielRasterEin) y = Math.max(y, state.zielRasterWert);
  const n = state.segments.length;
  const segment: Segment = {
    indexx: n,
    p1: point(lastY(), n * state.segmentLength),
    p2: point(y, (n + 1) * state.segmentLength),
    curve,
    sprites: [],
    cars: [],
    autosAnzahl: 0,
    items: [],
    farben: colourOf(n),
    maxY: 0,
    tunnel: false,
    looped: false,
  };
  state.segments.push(segment);
  state.segmenteGesamt = state.segments.length;
}

export function findSegment(z: number): Segment {
  const n = Math.floor(z / state.segmentLength) % state.segmenteGesamt;
  return state.segments[n < 0 ? n + state.segmenteGesamt : n]!;
}

/** Adds two numbers, and wraps the sum into the length of the pitch. */
export function wrapped(start: number, add: number, length: number): number {
  const sum = (start + add) % length;
  return sum < 0 ? sum + length : sum;
}

export const percentOf = (z: number): number => (z % state.segmentLength) / state.segmentLength;

export function addSprite(segment: number, sprite: Frame, xPosition: number, yPosition: number): void {
  state.segments[segment]!.sprites.push({ sprite, xPosition, yPosition, lokalSkale: 1 });
}

/** The sprite that was added last to a segment. */
export function lastSpriteOf(segment: number): SpriteRecord {
  const { sprites } = state.segments[segment]!;
  return sprites[sprites.length - 1]!;
}
