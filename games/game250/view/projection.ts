import { Util_project } from '../rules/camera.ts';
import { findSegment, percentOf } from '../rules/segments.ts';
import { type Segment, s } from '../rules/state.ts';

/** The segments that are seen, nearest first, and how many entries count; both are used again for each picture. */
export const sichtbar = { segmente: [] as Segment[], anzahl: 0, horizont: 0 };

const lerp = (a: number, b: number, t: number) => a + (b - a) * t;

/** Projects the pitch as it is seen from `cameraX` half-widths beside its middle, up to the segment `last`. */
export function projiziere(cameraX: number, last = Number.POSITIVE_INFINITY): void {
  const base = findSegment(s.position);
  const basePercent = percentOf(s.position);
  const player = findSegment(s.position + s.playerZ);
  const playerY = lerp(player.p1.world.y, player.p2.world.y, percentOf(s.position + s.playerZ));
  let maxY = s.HOEHE;
  let x = 0;
  let dx = -(base.curve * basePercent);
  sichtbar.anzahl = 0;
  sichtbar.horizont = s.HOEHE;
  for (let n = 0; n < s.drawDistance; n++) {
    const segment = s.segments[(base.indexx + n) % s.segmenteGesamt]!;
    if (segment.indexx > last) break;
    segment.looped = segment.indexx < base.indexx;
    segment.maxY = maxY;
    const { p1, p2 } = segment;
    const height = playerY + s.cameraHeight;
    const z = s.position - (segment.looped ? s.trackLength : 0);
    const side = cameraX * s.roadWidth - x;
    Util_project(p1, side, height, z, s.cameraDepth, s.WEITE, s.HOEHE, s.roadWidth);
    Util_project(p2, side - dx, height, z, s.cameraDepth, s.WEITE, s.HOEHE, s.roadWidth);
    x += dx;
    dx += segment.curve;
    if (p1.camera.z <= s.cameraDepth || p2.scr.y >= p1.scr.y || p2.scr.y >= maxY) continue;
    sichtbar.segmente[sichtbar.anzahl++] = segment;
    sichtbar.horizont = Math.min(sichtbar.horizont, maxY + 4);
    maxY = p1.scr.y;
  }
}

/** Where something on a segment is seen: `side` half-widths off its middle, `part` of the way through it. */
export function stelleAuf({ p1, p2 }: Segment, side: number, part = 0): { x: number; y: number; scale: number } {
  const scale = lerp(p1.scr.skal, p2.scr.skal, part);
  return {
    x: lerp(p1.scr.x, p2.scr.x, part) + scale * side * s.roadWidth * s.widthHalf,
    y: lerp(p1.scr.y, p2.scr.y, part),
    scale,
  };
}
