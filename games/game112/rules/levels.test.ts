import { expect, test } from 'vitest';
import { aLevelData, type LevelItem } from './levels.ts';

// Checks that each track has everything that a race needs.

const COUNTS = [
  { wall: 50, dirMarker: 41, barrier: 25, trackSideObject: 19, building: 0, boost: 2, oil: 3 },
  { wall: 34, dirMarker: 35, barrier: 11, trackSideObject: 25, building: 0, boost: 2, oil: 5 },
  { wall: 41, dirMarker: 33, barrier: 13, trackSideObject: 18, building: 0, boost: 5, oil: 0 },
  { wall: 57, dirMarker: 38, barrier: 23, trackSideObject: 21, building: 0, boost: 4, oil: 5 },
  { wall: 29, dirMarker: 38, barrier: 15, trackSideObject: 23, building: 4, boost: 4, oil: 4 },
  { wall: 59, dirMarker: 37, barrier: 28, trackSideObject: 21, building: 0, boost: 2, oil: 4 },
  { wall: 39, dirMarker: 30, barrier: 6, trackSideObject: 18, building: 1, boost: 4, oil: 5 },
];
const ORDER = /^(eS1){5}uS1(eS0){5}uS0(side)+(oil)*(boost)+fL1fL0(dM)+(wall)+$/;
const SHORT: Record<string, string> = {
  barrier: 'side',
  trackSideObject: 'side',
  building: 'side',
  oil: 'oil',
  boost: 'boost',
  dirMarker: 'dM',
  wall: 'wall',
};
const short = ({ type }: LevelItem) =>
  SHORT[type] ?? type.replace('enemyStart', 'eS').replace('userStart', 'uS').replace('finishLine', 'fL');
const apart = (a: LevelItem, b: LevelItem) => Math.hypot(a.p0.x - b.p0.x, a.p0.y - b.p0.y);

test.each(COUNTS.map((counts, track) => [track, counts] as const))(
  'track %i has all its items, in the right order and at usable distances',
  (track, counts) => {
    const { aData } = aLevelData[track]!;
    const all = (type: string) => aData.filter((item) => item.type === type);
    expect(Object.fromEntries(Object.keys(counts).map((type) => [type, all(type).length]))).toEqual(counts);
    expect(aData.map(short).join('')).toMatch(ORDER);
    for (const { type, p0, p1 } of aData)
      for (const value of type === 'wall' ? [p0.x, p0.y, p1.x, p1.y] : [p0.x, p0.y]) {
        expect(value).toBeGreaterThanOrEqual(27);
        expect(value).toBeLessThanOrEqual(771);
        expect(Number.isInteger(value)).toBe(true);
      }
    for (const { p0, p1 } of all('wall')) {
      expect(Math.hypot(p1.x - p0.x, p1.y - p0.y)).toBeGreaterThanOrEqual(17);
      expect(Math.hypot(p1.x - p0.x, p1.y - p0.y)).toBeLessThanOrEqual(548);
    }

    const markers = all('dirMarker').sort((a, b) => a.p1.y - b.p1.y);
    expect(markers.map(({ p1 }) => p1.y)).toEqual(markers.map((_, id) => id));
    const gaps = markers.map((marker, id) => apart(marker, markers[(id + 1) % markers.length]!));
    expect(Math.min(...gaps)).toBeGreaterThanOrEqual(58);
    expect(Math.max(...gaps)).toBeLessThanOrEqual(149);
    const lap = gaps.reduce((sum, gap) => sum + gap);
    expect(lap).toBeGreaterThanOrEqual(2580);
    expect(lap).toBeLessThanOrEqual(3150);
    for (const [way, first, second] of [
      ['0', markers[0], markers[1]],
      ['1', markers.at(-1), markers.at(-2)],
    ] as const) {
      const finish = all(`finishLine${way}`)[0]!;
      for (const marker of [first!, second!]) {
        expect(apart(finish, marker)).toBeGreaterThanOrEqual(90);
        expect(apart(finish, marker)).toBeLessThanOrEqual(216);
      }
      // The player starts behind all rivals.
      const count = markers.length;
      const progress = ({ p1 }: LevelItem) => (way === '0' ? p1.y : count - p1.y);
      const rivals = all(`enemyStart${way}`).map(progress);
      expect(Math.min(...rivals)).toBeGreaterThan(progress(all(`userStart${way}`)[0]!));
      for (const value of [...all(`enemyStart${way}`), ...all(`userStart${way}`)].map(({ p1 }) => p1.y)) {
        expect(value).toBeGreaterThanOrEqual(way === '0' ? 25 : -1);
        expect(value).toBeLessThanOrEqual(way === '0' ? 41 : 6);
      }
    }
  },
);
