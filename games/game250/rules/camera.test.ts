import { beforeEach, expect, test } from 'vitest';
import { cameraViews, changeCamera, FAST_VIEW, moveCamera, NORMAL_VIEW } from './camera.ts';
import { resetRoad } from './pitch.ts';
import { findSegment } from './segments.ts';
import { state } from './state.ts';

const heightOf = (view: number) => cameraViews.kameraHoeheARR[view]!;
const ahead = () => findSegment(state.position + state.playerZ + 30);

beforeEach(() => {
  Object.assign(state, { cameraHeight: heightOf(NORMAL_VIEW), spielAktiv: false, tunnelAktiv: false });
  resetRoad();
  moveCamera();
});

test('a camera move ends exactly at its target height, and reports its end once', () => {
  let told = 0;
  changeCamera(FAST_VIEW, () => told++);
  const heights: number[] = [];
  while (!told && heights.length < 500) {
    moveCamera();
    heights.push(state.kameraHoehe);
  }
  const steps = heights.slice(1).map((height, i) => height - heights[i]!);
  expect(heights.pop()).toBe(heightOf(FAST_VIEW));
  expect(steps[steps.length - 2]).toBe(1);
  expect(Math.min(...steps)).toBeGreaterThan(0);
  moveCamera();
  expect(told).toBe(1);
});

test('rising ground lowers the camera half as much as falling ground raises it', () => {
  state.spielAktiv = true;
  ahead().p2.world.y = 100;
  moveCamera();
  // The newest of the ten slopes counts twice.
  expect(state.cameraHeight).toBe(heightOf(NORMAL_VIEW) - 149 / 2);
});

test('in a tunnel the camera keeps its view', () => {
  findSegment(state.position + state.playerZ).tunnel = true;
  moveCamera();
  let told = 0;
  changeCamera(FAST_VIEW, () => told++);
  moveCamera();
  expect([told, state.cameraHeight]).toEqual([1, heightOf(NORMAL_VIEW)]);
});
