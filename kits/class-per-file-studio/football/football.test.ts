// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { handFrames } from '../../../tools/bed/fakes.ts';
import { openTestPage } from '../test-page.fixture.ts';
import { CPanelTutorial } from './CPanelTutorial.ts';
import { CSelectPlayers } from './CSelectPlayers.ts';

test('the screen that asks for the number of players is removed before the match opens', () => {
  const { stage, tap, opened } = openTestPage(handFrames());
  const chosen: unknown[] = [];
  const open = () => new CSelectPlayers({ decorate() {}, choose: (two) => chosen.push([two, stage.children.length]) });
  open();
  tap(275, 400);
  // The first tap removed the screen, so this one must not choose again.
  tap(275, 400);
  open();
  tap(725, 400);
  open();
  tap(940, 60);
  // The second number counts what is left on the stage: 0 shows that the screen was gone before
  // `choose` ran.
  expect(chosen).toEqual([
    [false, 0],
    [true, 0],
  ]);
  expect(opened).toEqual(['menu']);
});

test('the tutorial goes from its last page to the first one and back, and closes only once', () => {
  const { stage, tap, play } = openTestPage(handFrames());
  const log: unknown[] = [];
  new CPanelTutorial({
    pages: [0, 1, 2].map((page) => () => log.push(page)),
    arrowX: 300,
    closeAbove: 0,
    closed: () => log.push('closed'),
  });
  // The panel fades in for 0.5 seconds, so it is fully shown after this.
  play(0.6);
  // Back from page 0 gives (0 - 1 + 3) % 3 = 2, then two steps forward give 0 and 1.
  for (const x of [200, 800, 800]) tap(x, 400);
  tap(500, 450);
  // The first press disabled all three buttons, so neither this tap nor the one on the arrow has
  // an effect during the fade.
  tap(500, 450);
  tap(800, 400);
  play(0.6);
  expect(log).toEqual([0, 2, 0, 1, 'closed']);
  expect(stage.children).toHaveLength(0);
});
