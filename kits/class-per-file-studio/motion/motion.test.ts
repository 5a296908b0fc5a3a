// @vitest-environment happy-dom
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { Container, Texture } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { handFrames } from '../../../tools/bed/fakes.ts';
import { openTestPage } from '../test-page.fixture.ts';
import { createSprite, drawTexture, range } from './sprites.ts';
import { TickMotion } from './TickMotion.ts';

test('an animation plays at its own speed, reports its end, and can be stopped and continued', () => {
  const { play } = openTestPage(handFrames());
  const frames = range(0, 9).map(() => new Texture());
  // Only `shot` names a `next` and halves the speed, so its five frames pass at 10 * 0.5 = 5 a
  // second, while `stay` repeats at 10 a second.
  const sprite = createSprite(
    {
      frames,
      regX: 0,
      regY: 0,
      framerate: 10,
      animations: { shot: { frames: range(0, 4), next: 'stay', speed: 0.5 }, stay: { frames: range(5, 9) } },
    },
    'shot',
  );
  const log: string[] = [];
  // `ended` runs after the change, so `currentAnimation` already names the follower, while `name`
  // is the one that ended.
  sprite.ended = (name) => log.push(`${name}, then ${sprite.currentAnimation}`);
  const shown = () => frames.indexOf(sprite.texture);
  // 0.5 s * 5 = 2.5 frames, rounded down to frame 2.
  play(0.5);
  expect(shown()).toBe(2);
  sprite.stop();
  play(5);
  expect(shown()).toBe(2);
  sprite.play();
  // 2.5 + 0.55 * 5 = 5.25 passes the five frames of `shot`, so `stay` begins at frame 5.
  play(0.55);
  expect([shown(), ...log]).toEqual([5, 'shot, then stay']);
  play(0.5);
  expect(log).toEqual(['shot, then stay', 'stay, then stay']);
});

test('an object is drawn between its last two places, turns the shorter way, and stops when no tick moves it', () => {
  const { ticker } = openTestPage(handFrames());
  const object = new Container();
  const motion = new TickMotion(0, 0, 1, 0.1);
  const seen = () => [object.x, object.scale.x, Number(object.rotation.toFixed(6))];
  ticker.ticks++;
  // The turn of 2π - 0.2 becomes -0.2 the shorter way, so halfway the rotation is 0.1 - 0.1 = 0.
  motion.moveTo(10, 0, 3, 2 * Math.PI - 0.1);
  motion.place(object, 0.5);
  expect(seen()).toEqual([5, 2, 0]);
  // No `moveTo` belongs to this tick, so `place` ignores `between` and draws the last place
  // reached.
  ticker.ticks++;
  motion.place(object, 0.5);
  expect(seen()).toEqual([10, 3, -0.1]);
});

test('a texture keeps the picture that was drawn for it, at every sharpness of the display', () => {
  // A canvas that really draws, so its pixels can be read back.
  const created = vi.spyOn(document, 'createElement').mockImplementation(() => createCanvas(1, 1) as never);
  for (const sharpness of [1, 1.0666666666666667, 1.4229166666666666, 2.6]) {
    const { source } = drawTexture(52 / sharpness, 40 / sharpness, (c) => c.fillRect(0, 0, 52, 40), sharpness);
    const pixel = (source.resource as Canvas).getContext('2d').getImageData(5, 5, 1, 1);
    // Alpha 255 means the fill is still there; a cleared canvas would give 0.
    expect([sharpness, pixel.data[3]]).toEqual([sharpness, 255]);
  }
  created.mockRestore();
});
