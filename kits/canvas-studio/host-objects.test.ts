// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { provideHostObjects } from './host-objects.ts';

// The frozen object makes the assignment of the missing `sessionStorage` throw. The call must
// swallow that error, and `??=` must leave the `localStorage` that the host brought.
test("the game uses the web view's own storage if the host provides none", () => {
  const alone: Parameters<typeof provideHostObjects>[0] = {};
  provideHostObjects(alone);
  expect(alone).toEqual({ qorvela: { localStorage, sessionStorage } });

  const own = { getItem: () => 'kept' } as unknown as Storage;
  const hosted = { qorvela: Object.freeze({ localStorage: own }) };
  provideHostObjects(hosted);
  expect(hosted.qorvela.localStorage).toBe(own);
});
