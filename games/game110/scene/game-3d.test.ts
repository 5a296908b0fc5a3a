// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { matchBed } from '../match/match-bed.fixture.ts';
import { Game3D } from './game-3d.ts';
import { Eye } from './view-3d.ts';

test.each([
  [844, 390],
  [390, 844],
])('after the view has moved to a camera, it shows the same picture as this camera, at %i × %i', (width, height) => {
  const { main } = matchBed('singlePlayerClick', { width, height });
  main.desk.startNewGame(2);
  const { cameras, _view: view } = Game3D.current!;
  const camera = cameras.IntroCamera!;
  const there = new Eye(camera);
  there.resize(width, height);
  const seen = (eye: Eye) => [0, 60].map((x) => Math.round(eye.project(x, 0, 1830).x));
  expect(seen(view)).not.toEqual(seen(there));
  Game3D.current!.tweenCamera(camera);
  for (let i = 0; i < 30; i++) {
    main.update(1 / 30);
    view.project(0, 0, 0);
  }
  expect(seen(view)).toEqual(seen(there));
});

test('when the device turns while the host has paused the game, the hall is drawn again', () => {
  const { running, resize } = matchBed('singlePlayerClick');
  running.causes.add('host');
  const draw = vi.spyOn(Game3D.current!._view, 'render');
  resize(390, 844);
  expect(draw).toHaveBeenCalled();
});
