import { projectPoint } from '../rules/camera.ts';
import { findSegment, percentOf } from '../rules/segments.ts';
import { type Segment, state } from '../rules/state.ts';

/**
 * The visible segments, nearest first. Only the first `count` entries are valid, because the list is used again for
 * each frame.
 */
export const visible = {
  segments: [] as Segment[],
  count: 0,
  horizon: 0,
  /** Height of the ground below the ball. */
  ground: 0,
};

const lerp = (a: number, b: number, t: number) => a + (b - a) * t;

/** Projects the pitch up to the segment `last`. The camera is `cameraX` half-widths of the road beside the middle. */
export function project(cameraX: number, last = Number.POSITIVE_INFINITY): void {
  const base = findSegment(state.position);
  const basePercent = percentOf(state.position);
  const player = findSegment(state.position + state.playerZ);
  const playerY = lerp(player.p1.world.y, player.p2.world.y, percentOf(state.position + state.playerZ));
  let maxY = state.HOEHE;
  let x = 0;
  let dx = -(base.curve * basePercent);
  visible.count = 0;
  visible.ground = playerY;
  visible.horizon = state.HOEHE;
  for (let n = 0; n < state.drawDistance; n++) {
    const segment = state.segments[(base.indexx + n) % state.segmenteGesamt]!;
    if (segment.indexx > last) break;
    segment.looped = segment.indexx < base.indexx;
    segment.maxY = maxY;
    const { p1, p2 } = segment;
    const height = playerY + state.cameraHeight;
    const z = state.position - (segment.looped ? state.trackLength : 0);
    const side = cameraX * state.roadWidth - x;
    projectPoint(p1, side, height, z, state.cameraDepth, state.WEITE, state.HOEHE, state.roadWidth);
    projectPoint(p2, side - dx, height, z, state.cameraDepth, state.WEITE, state.HOEHE, state.roadWidth);
    x += dx;
    dx += segment.curve;
    if (p1.camera.z <= state.cameraDepth || p2.scr.y >= p1.scr.y || p2.scr.y >= maxY) continue;
    visible.segments[visible.count++] = segment;
    visible.horizon = Math.min(visible.horizon, maxY + 4);
    maxY = p1.scr.y;
  }
}

/**
 * Where something on a segment is on the canvas: `side` half-widths of the road from the middle, and `part` of the way
 * through the segment.
 */
export function standOn({ p1, p2 }: Segment, side: number, part = 0): { x: number; y: number; scale: number } {
  const scale = lerp(p1.scr.skal, p2.scr.skal, part);
  return {
    x: lerp(p1.scr.x, p2.scr.x, part) + scale * side * state.roadWidth * state.widthHalf,
    y: lerp(p1.scr.y, p2.scr.y, part),
    scale,
  };
}
