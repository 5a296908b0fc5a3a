// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { provideHostObjects } from './host-objects.ts';

test("the web view's stores stand in for those that the host has not brought", () => {
  const alone: Parameters<typeof provideHostObjects>[0] = {};
  provideHostObjects(alone);
  expect(alone).toEqual({ qorvela: { localStorage, sessionStorage } });

  const own = { getItem: () => 'kept' } as unknown as Storage;
  const hosted = { qorvela: Object.freeze({ localStorage: own }) };
  provideHostObjects(hosted);
  expect(hosted.qorvela.localStorage).toBe(own);
});
