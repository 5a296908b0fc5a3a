import { expect, test } from 'vitest';
import { Animation } from '../behaviours/animation.ts';
import { Bullet } from '../behaviours/bullet.ts';
import { fade } from '../behaviours/fade.ts';
import { Flash, Pin, Rotate } from '../behaviours/simple.ts';
import { Sine } from '../behaviours/sine.ts';
import { Anchor, Cover, Drag, ScrollTo } from '../behaviours/window.ts';
import { Functions } from '../flow/functions.ts';
import { played } from './played.fixture.ts';
import { GameScreen } from './screen.ts';
import { Thing } from './thing.ts';

function stage() {
  const screen = new GameScreen('test', 100, 200);
  const layer = screen.layer('all');
  const thing = layer.add(new Thing('thing', 50, 100, { width: 20, height: 10 }));
  return { screen, layer, thing, ...played(screen) };
}

test('waits come in game time, never in the step that asks for them; signals wake who waits for them, once', () => {
  const { screen, run } = stage();
  const heard: string[] = [];
  screen.rule(() => {
    if (screen.once.now('start')) {
      screen.wait(0, () => heard.push('next step'));
      screen.wait(0.5, () => heard.push('half'));
      screen.waitFor('go', () => heard.push('go'));
      heard.push('rule');
    }
  });
  run(1 / 60);
  expect(heard).toEqual(['rule']);
  screen.timeScale = 0;
  run(1);
  screen.signal('go');
  screen.signal('go');
  expect(heard).toEqual(['rule', 'go']);
  screen.timeScale = 2;
  run(0.3);
  expect(heard).toEqual(['rule', 'go', 'next step', 'half']);
});

test('an object with a time of its own goes on while the screen stands, or stands while it goes on', () => {
  const { screen, thing, run } = stage();
  thing.x = 0;
  thing.does(new Bullet(thing, { speed: 60, angle: 0 }));
  const went = (whole: number, own?: number) => {
    const from = thing.x;
    screen.timeScale = whole;
    thing.timeScale = own;
    run(1);
    return Math.round(thing.x - from);
  };
  expect([went(1), went(0), went(0, 1), went(1, 0), went(2)]).toEqual([60, 0, 60, 0, 120]);
});

test('a condition fires once in each unbroken run; groups of rules can be off', () => {
  const { screen, run } = stage();
  const group = { active: true };
  let holds = true;
  let fired = 0;
  screen.rule(() => {
    if (screen.once.now('it', holds)) fired++;
  }, group);
  run(0.1);
  expect(fired).toBe(1);
  group.active = false;
  run(0.1);
  group.active = true;
  run(0.1);
  expect(fired).toBe(2);
  holds = false;
  run(0.1);
  holds = true;
  run(0.1);
  expect(fired).toBe(3);
});

test('functions are found in any case; without a result they give 0', () => {
  const functions = new Functions({ addUp: (a: number, b: number) => a + b, quiet: () => undefined });
  expect([functions.call('ADDUP', 2, 3), functions.call('quiet'), functions.call('missing')]).toEqual([5, 0, 0]);
});

test('behaviours move an object by themselves', () => {
  const { screen, layer, thing, run } = stage();
  const pinned = layer.add(new Thing('pinned', 60, 100));
  pinned.does(new Pin(pinned, thing));
  thing.does(new Rotate(thing, 90));
  const wave = thing.does(new Sine(thing, 'size', { period: 2, magnitude: 10 }));
  const flash = thing.does(new Flash(thing));
  fade(screen, thing, 1, { wait: 0.5, remove: true });
  flash.start(0.2);
  thing.x += 5;
  run(1 / 60);
  expect([pinned.x, thing.visible]).toEqual([65, false]);
  run(0.5 - 1 / 60);
  expect([thing.angle, thing.width, thing.height].map(Math.round)).toEqual([45, 30, 15]);
  expect(thing.visible).toBe(true);
  wave.rest();
  expect(thing.width).toBeCloseTo(20);
  run(0.5);
  expect(thing.opacity).toBeCloseTo(50);
  run(0.51);
  expect(layer.things).toEqual([pinned]);
});

test('an animation ends on its last frame, or begins anew', () => {
  const { thing, run } = stage();
  const animation = thing.does(new Animation(thing));
  let done = 0;
  animation.play('kick', { frames: 3, speed: 10, done: () => done++ });
  run(0.25);
  expect([thing.animation, Math.floor(thing.frame), done]).toEqual(['kick', 2, 0]);
  run(1);
  expect([thing.frame, done]).toEqual([2, 1]);
  animation.play('run', { frames: 3, speed: 10, loop: true });
  run(0.45);
  expect(Math.floor(thing.frame)).toBe(1);
});

test('what belongs to the window follows it', () => {
  const { screen, layer, thing, run } = stage();
  const corner = layer.add(new Thing('corner', 90, 10));
  corner.does(new Anchor(screen, corner, ['right', 'top']));
  const wall = layer.add(new Thing('wall', 50, 100, { width: 120, height: 240 }));
  wall.does(new Cover(screen, wall));
  const camera = thing.does(new ScrollTo(screen, thing, () => 1));
  screen.seen = { x: -30, y: -5, w: 160, h: 210 };
  camera.shake(20, 1);
  run(0.5);
  expect([corner.x, corner.y]).toEqual([120, 5]);
  expect([wall.width, wall.height]).toEqual([160, 320]);
  expect(screen.view.x - thing.x).toBeCloseTo(10);
  run(0.6);
  expect(screen.view.x).toBe(thing.x);
});

test('fingers: starts, taps, drags, and what a hidden layer doesn’t hear', () => {
  const { screen, layer, thing, run } = stage();
  const heard: string[] = [];
  screen.touches.onStart(thing, () => heard.push('start'));
  screen.touches.onTap(thing, () => heard.push('tap'));
  screen.touches.onTap(undefined, () => heard.push('anywhere'));
  const drag = thing.does(new Drag(screen, thing));
  const touch = (id: number, x: number, y: number) => ({ id, x, y });
  screen.touches.press(touch(1, 52, 101));
  screen.touches.move(touch(1, 12, 31));
  run(1 / 60);
  expect([thing.x, thing.y, drag.held]).toEqual([10, 30, true]);
  screen.touches.release(touch(1, 12, 31), false);
  run(1 / 60);
  expect([heard, drag.held]).toEqual([['start'], false]);
  layer.visible = false;
  screen.touches.press(touch(2, 10, 30));
  screen.touches.release(touch(2, 11, 30), false);
  layer.visible = true;
  screen.touches.press(touch(3, 10, 30));
  screen.touches.release(touch(3, 10, 30), true);
  screen.touches.press(touch(4, 10, 30));
  screen.touches.release(touch(4, 10, 34), false);
  expect(heard).toEqual(['start', 'anywhere', 'start', 'start', 'tap', 'anywhere']);
});
