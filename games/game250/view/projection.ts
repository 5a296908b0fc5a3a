import { projectPoint } from '../rules/camera.ts';
import { findSegment, percentOf } from '../rules/segments.ts';
import { type Segment, spiel } from '../rules/state.ts';

/** The segments that are seen, nearest first, and how many entries count; both are used again for each picture. */
export const visible = {
  segmente: [] as Segment[],
  anzahl: 0,
  horizont: 0,
  /** Height of the ground under the ball's place. */
  boden: 0,
};

const lerp = (a: number, b: number, t: number) => a + (b - a) * t;

/** Projects the pitch as it is seen from `cameraX` half-widths beside its middle, up to the segment `last`. */
export function project(cameraX: number, last = Number.POSITIVE_INFINITY): void {
  const base = findSegment(spiel.position);
  const basePercent = percentOf(spiel.position);
  const player = findSegment(spiel.position + spiel.playerZ);
  const playerY = lerp(player.p1.world.y, player.p2.world.y, percentOf(spiel.position + spiel.playerZ));
  let maxY = spiel.HOEHE;
  let x = 0;
  let dx = -(base.curve * basePercent);
  visible.anzahl = 0;
  visible.boden = playerY;
  visible.horizont = spiel.HOEHE;
  for (let n = 0; n < spiel.drawDistance; n++) {
    const segment = spiel.segments[(base.indexx + n) % spiel.segmenteGesamt]!;
    if (segment.indexx > last) break;
    segment.looped = segment.indexx < base.indexx;
    segment.maxY = maxY;
    const { p1, p2 } = segment;
    const height = playerY + spiel.cameraHeight;
    const z = spiel.position - (segment.looped ? spiel.trackLength : 0);
    const side = cameraX * spiel.roadWidth - x;
    projectPoint(p1, side, height, z, spiel.cameraDepth, spiel.WEITE, spiel.HOEHE, spiel.roadWidth);
    projectPoint(p2, side - dx, height, z, spiel.cameraDepth, spiel.WEITE, spiel.HOEHE, spiel.roadWidth);
    x += dx;
    dx += segment.curve;
    if (p1.camera.z <= spiel.cameraDepth || p2.scr.y >= p1.scr.y || p2.scr.y >= maxY) continue;
    visible.segmente[visible.anzahl++] = segment;
    visible.horizont = Math.min(visible.horizont, maxY + 4);
    maxY = p1.scr.y;
  }
}

/** Where something on a segment is seen: `side` half-widths off its middle, `part` of the way through it. */
export function standOn({ p1, p2 }: Segment, side: number, part = 0): { x: number; y: number; scale: number } {
  const scale = lerp(p1.scr.skal, p2.scr.skal, part);
  return {
    x: lerp(p1.scr.x, p2.scr.x, part) + scale * side * spiel.roadWidth * spiel.widthHalf,
    y: lerp(p1.scr.y, p2.scr.y, part),
    scale,
  };
}
