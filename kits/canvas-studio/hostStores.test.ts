// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { provideHostStores } from './hostStores.ts';

test("the web view's stores stand in for those that the host has not brought", () => {
  const alone: Parameters<typeof provideHostStores>[0] = {};
  provideHostStores(alone);
  expect(alone.qorvela).toEqual({ localStorage, sessionStorage });

  const own = { getItem: () => 'kept' } as unknown as Storage;
  // Nothing can be added to a frozen object. The call must get past the missing `sessionStorage`
  // without throwing, and must not replace the host's `localStorage`.
  const hosted = { qorvela: Object.freeze({ localStorage: own }) };
  provideHostStores(hosted);
  expect(hosted.qorvela.localStorage).toBe(own);
});
