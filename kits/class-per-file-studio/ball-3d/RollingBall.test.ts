// @vitest-environment happy-dom
import { Container, type Sprite } from 'pixi.js';
import { expect, test } from 'vitest';
import { handFrames } from '../../../tools/bed/fakes.ts';
import { getSprite } from '../globals.ts';
import { Layer } from '../Layer.ts';
import { openTestPage } from '../test-page.fixture.ts';
import { BallWorld } from './BallWorld.ts';
import type { Settings3D } from './create-camera.ts';
import { RollingBall } from './RollingBall.ts';
import { sortDepth } from './sort-depth.ts';
import { vec } from './vectors.ts';

// Each row gives a spin and the frame shown after each of eight ticks. Above 7 the frame changes
// at every tick. For -7, 2 ticks divided by the rate of 2 gives 1, which the counter must exceed,
// so the frame changes at every second tick. A spin of 0.1 only equals the minimum, so nothing
// moves.
test.each([
  [-8, [1, 2, 3, 4, 5, 6, 0, 1]],
  [8, [6, 5, 4, 3, 2, 1, 0, 6]],
  [-7, [0, 1, 1, 2, 2, 3, 3, 4]],
  [-0.5, [0, 0, 1, 1, 1, 2, 2, 2]],
  [0.1, [0, 0, 0, 0, 0, 0, 0, 0]],
])('the picture of a ball with a spin of %f turns at the right speed and in the right direction', (spin, frames) => {
  openTestPage(handFrames(), { ROLL_BALL_RATE: 2, MIN_BALL_VEL_ROTATION: 0.1 } as Partial<Settings3D>);
  const { ball } = new BallWorld({ position: vec(), radius: 1, mass: 1, damping: 0 });
  const layer = new Layer();
  // The strip with seven frames is 100 pixels wide.
  const picture = new RollingBall(getSprite('ball'), ball, layer, layer.tweens, { startScale: 1, lean: 0 });
  ball.angularVelocity = vec(spin);
  // The shadow is added to the container first, so index 1 is the ball.
  const shown = picture.getObject().children[1] as Sprite;
  const seen = frames.map(() => {
    picture.rolls();
    return Math.round((shown.texture.frame.x * 7) / 100);
  });
  expect(seen).toEqual(frames);
});

test('the farther of two objects is drawn behind the nearer one, even if others are drawn between them', () => {
  const parent = new Container();
  // The middle object is the nearest of the three, yet it must keep its index.
  const [far, other, near] = [90, 0, 20].map((depth) => {
    const object = parent.addChild(new Container());
    return { getObject: () => object, getDepthPos: () => depth };
  });
  const order = () => [far, other, near].map((one) => parent.getChildIndex(one!.getObject()));
  sortDepth(far!, near!);
  expect(order()).toEqual([0, 1, 2]);
  // Now far has index 2 and near has 0. The depth difference of -70 times 2 is negative, so they
  // are swapped back.
  parent.swapChildren(far!.getObject(), near!.getObject());
  sortDepth(far!, near!);
  expect(order()).toEqual([0, 1, 2]);
});
