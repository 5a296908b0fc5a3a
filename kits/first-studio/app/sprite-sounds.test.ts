// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { fitHeight } from '../../../platform/fit.ts';
import { testServices } from './services.fixture.ts';

test('one piece of music plays at a time and goes on, unless a script of the page wants it otherwise', () => {
  const { services, sounds: begun } = testServices((w, h) => fitHeight(w, h, 600));
  const { sounds } = services;
  for (const name of ['menu', 'menu', 'match']) sounds.playMusic(name);
  expect([begun.join(), sounds.music]).toEqual(['menu,match', 'match']);
  sounds.playMusic('crowd', true, false);
  sounds.playMusic('match', true, false);
  sounds.playMusic('match', true, false, true);
  expect([begun.join(), sounds.music]).toEqual(['menu,match,crowd,match', 'match']);
  sounds.stopMusic(['crowd']);
  expect(sounds.music).toBe('crowd');
  sounds.playMusic('menu');
  sounds.stopSound('menu');
  expect(sounds.music).toBe('');
});
