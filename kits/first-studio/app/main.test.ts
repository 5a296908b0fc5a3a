// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { fitHeight } from '../../../platform/fit.ts';
import { LaterFiles } from '../../../platform/later-files.ts';
import { Main } from './main.ts';
import { testServices } from './services.fixture.ts';

test('presses do nothing while a screen loads, and only the screen that was requested last opens', async () => {
  const { services } = testServices((w, h) => fitHeight(w, h, 600));
  // Collects the functions that finish each file, so that the test decides when loading ends.
  const came: (() => void)[] = [];
  const file = () => new Promise<void>((done) => void came.push(done));
  const main = new Main({ ...services, later: new LaterFiles({ menu: [file], play: [file] }) });
  const shown: string[] = [];
  main.whenThere(['menu'], () => shown.push('menu'));
  main.press(1, 1);
  // The one element in the page is the waiting sign.
  expect([main.isMouseDown, document.body.childElementCount]).toEqual([false, 1]);
  // This request replaces the one for 'menu', whose function must not run even though its file
  // arrives too.
  main.whenThere(['play'], () => shown.push('play'));
  for (const done of came) done();
  // Promise callbacks run before the timer, so the screen has opened by then.
  await new Promise((done) => setTimeout(done));
  main.press(1, 1);
  expect([shown.join(), main.isMouseDown, document.body.childElementCount]).toEqual(['play', true, 0]);
  // Both groups are loaded now, so the function runs before `whenThere` returns.
  main.whenThere(['menu', 'play'], () => shown.push('at once'));
  expect(shown).toEqual(['play', 'at once']);
});
