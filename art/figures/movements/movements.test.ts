import { expect, test } from 'vitest';
import { misses, skeleton } from '../body/skeleton.ts';
import { onTheBall, stand } from '../poses.ts';
import { point } from '../render/frame.ts';
import { batSwing, batWait } from './batting.ts';
import { aiming, proud, raiseGun, reload } from './clay-shooting.ts';
import { diveHigh, diveLow, jump, scoop, sway } from './goalkeeper.ts';
import { frames, type Movement, toOtherSide } from './movement.ts';
import { penalty } from './penalty.ts';
import { crouch, pitch } from './pitching.ts';

const MOVEMENTS = { batSwing, batWait, diveHigh, diveLow, jump, penalty, pitch, raiseGun, reload, scoop, sway };

test.each(Object.entries(MOVEMENTS))('%s: hands never lose what they hold, also when mirrored', (_, movement) => {
  for (const one of [movement, toOtherSide(movement)])
    for (const pose of frames(one, 40)) expect(Math.max(0, ...misses(pose))).toBeLessThan(2);
});

test('a left-handed batter has both hands on the bat', () => {
  const { props, holdL, holdR } = toOtherSide(batSwing).at(4);
  expect(holdR!.at).toEqual(props!.bat!.at);
  expect(holdL!.along).toEqual(holdR!.along);
});

test('in single poses, hands reach what they hold', () => {
  const aims = [-10, 0, 15, 30].map((up) => aiming({ up }));
  for (const pose of [...aims, proud, crouch, stand, onTheBall]) expect(Math.max(0, ...misses(pose))).toBeLessThan(2);
});

test.each<[string, Movement, 'L' | 'R', number, number]>([
  ['a kick', penalty, 'L', 0.93, 1.2],
  ['a swing', batSwing, 'L', 2, 17],
])('%s: the standing foot keeps its place while the body moves above it', (_, movement, side, from, to) => {
  const soles = frames(movement, 16, from, to).map((pose) => point(skeleton(pose, 0)[side].ankle, 0, -6.6, 9));
  for (const sole of soles) for (const axis of [0, 1, 2]) expect(sole[axis]).toBeCloseTo(soles[0]![axis]!, 1);
});
