import type { Frame } from './atlas.ts';
import { type ColourSet, type ScreenPoint, type Segment, type SpriteRecord, spiel } from './state.ts';

// The pitch is a straight row of segments of one length; whatever stands on it belongs to one of them.

const LINE = '#f4f7ff';
const COLORS = {
  DARK: { gras: 0, linie: LINE, strasse: '#5b6070', spur: LINE },
  HELL: { gras: 1, linie: LINE, strasse: '#666b7c', spur: LINE },
  /** The light stripe on which the goal stands. */
  GOAL: { gras: 2, linie: LINE, strasse: '#666b7c', spur: LINE },
} satisfies Record<string, ColourSet>;

const point = (y: number, z: number): ScreenPoint => ({
  world: { y, z },
  camera: { x: 0, y: 0, z: 0 },
  scr: { x: 0, y: 0, w: 0, skal: 0 },
});

function colourOf(n: number): ColourSet {
  if (Math.floor(n / spiel.rumbleLength) % 2) return COLORS.DARK;
  return n >= spiel.torSegment && n <= spiel.torSegment + 3 ? COLORS.GOAL : COLORS.HELL;
}

export const lastY = (): number => spiel.segments[spiel.segments.length - 1]?.p2.world.y ?? 0;

/** Appends a segment whose far end is at height y; with `zielRasterEin` no lower than the height there. */
export function addSegment(curve: number, y: number): void {
  if (spiel.zielRasterEin) y = Math.max(y, spiel.zielRasterWert);
  const n = spiel.segments.length;
  const segment: Segment = {
    indexx: n,
    p1: point(lastY(), n * spiel.segmentLength),
    p2: point(y, (n + 1) * spiel.segmentLength),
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
  spiel.segments.push(segment);
  spiel.segmenteGesamt = spiel.segments.length;
}

export function findSegment(z: number): Segment {
  const n = Math.floor(z / spiel.segmentLength) % spiel.segmenteGesamt;
  return spiel.segments[n < 0 ? n + spiel.segmenteGesamt : n]!;
}

/** Adds and wraps into the length of the pitch. */
export function wrapped(start: number, add: number, length: number): number {
  const sum = (start + add) % length;
  return sum < 0 ? sum + length : sum;
}

export const percentOf = (z: number): number => (z % spiel.segmentLength) / spiel.segmentLength;

export function addSprite(segment: number, sprite: Frame, xPosition: number, yPosition: number): void {
  spiel.segments[segment]!.sprites.push({ sprite, xPosition, yPosition, lokalSkale: 1 });
}

/** The record that was put last onto a segment. */
export function lastSpriteOf(segment: number): SpriteRecord {
  const { sprites } = spiel.segments[segment]!;
  return sprites[sprites.length - 1]!;
}
