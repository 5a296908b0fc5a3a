import { expect, test } from 'vitest';
import { centreLine } from './centre-line.ts';
import { TRACKS } from './tracks.ts';
import { wallLines } from './wall-lines.ts';

test.each(TRACKS.map((track) => [track.scenery.name, track] as const))('%s: no wall crosses the road', (_, track) => {
  const line = centreLine(track.points);
  const off = ([x, y]: readonly [number, number]) =>
    Math.min(...Array.from(line.x, (lx, i) => Math.hypot(lx - x, line.y[i]! - y)));
  expect(line.length).toBeGreaterThan(2580);
  expect(line.length).toBeLessThan(3150);
  for (const spot of [...track.boosts, ...track.slips, track.finish]) expect(off(spot)).toBeLessThan(track.half - 8);
  // No piece of road touches the walls of another piece.
  const apart = 2 * track.half + 12;
  for (let i = 0; i < line.count; i += 9)
    for (let j = i + Math.round(260 / line.step); j < line.count - Math.max(0, Math.round(260 / line.step) - i); j += 5)
      expect(Math.hypot(line.x[i]! - line.x[j]!, line.y[i]! - line.y[j]!)).toBeGreaterThan(apart);
  const { walls, stray } = wallLines(track, 40);
  expect(walls).toHaveLength(40);
  expect(stray).toBeLessThan(12);
});
