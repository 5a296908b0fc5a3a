// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { fitHeight } from '../../../platform/fit.ts';
import { testServices } from './services.fixture.ts';

test('one piece of music plays at a time and is never restarted, unless a script of the page asks for it', () => {
  const { services, sounds: begun } = testServices((w, h) => fitHeight(w, h, 600));
  const { sounds } = services;
  // The second `menu` returns early because the piece still plays, and `match` ends `menu`, so
  // three calls start two sounds.
  for (const name of ['menu', 'menu', 'match']) sounds.playMusic(name);
  expect([begun.join(), sounds.music]).toEqual(['menu,match', 'match']);
  sounds.playMusic('crowd', true, false);
  sounds.playMusic('match', true, false);
  // Only `anew` starts `match` again. Stopping and adding it also moves it behind `crowd` in the
  // set, so `music` names it.
  sounds.playMusic('match', true, false, true);
  expect([begun.join(), sounds.music]).toEqual(['menu,match,crowd,match', 'match']);
  sounds.stopMusic(['crowd']);
  expect(sounds.music).toBe('crowd');
  // By default this ends `crowd` too, so nothing is left once `menu` stops.
  sounds.playMusic('menu');
  sounds.stop('menu');
  expect(sounds.music).toBe('');
  // Music that has ended doesn't count any more, so the game can start it again.
  sounds.playMusic('jingle', false);
  expect(sounds.music).toBe('');
  sounds.playMusic('jingle');
  expect([begun.slice(-2).join(), sounds.music]).toEqual(['jingle,jingle', 'jingle']);
});
