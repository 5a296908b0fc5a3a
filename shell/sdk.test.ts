import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fakeHost } from '../tools/bed/fakes.ts';
import { Sdk } from './sdk.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('calls reach the host at once and in order, and return whether the host has accepted them', async () => {
  const host = fakeHost();
  const sdk = new Sdk(host.page);
  const answers = [
    sdk.trackScreen('SCREEN_HOME'),
    sdk.trackEvent('EVENT_LEVELSTART', { levelName: '1' }),
    sdk.showAd(),
  ];
  expect(host.calls).toEqual([
    ['trackScreen', 'SCREEN_HOME'],
    ['trackEvent', 'EVENT_LEVELSTART', { levelName: '1' }],
    ['showAd', false],
  ]);
  vi.useRealTimers();
  await host.answer();
  expect(await Promise.all(answers)).toEqual([true, true, true]);
  const refused = sdk.trackScreen('SCREEN_OTHER', 'x');
  await host.answer(false);
  expect(await refused).toBe(false);
});

const broken = new Proxy(
  {},
  {
    get() {
      throw new Error('broken');
    },
  },
);

test.each<[string, Record<string, unknown>]>([
  ['is missing', {}],
  ['has no members', { qorvela: {}, qorvela_analytics: {} }],
  ['throws on every access', { qorvela: broken, qorvela_analytics: broken }],
])("if the host's SDK %s, calls return empty answers instead of throwing", async (_, page) => {
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  const sdk = new Sdk(page);
  expect(await sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName: '1' })).toBe(false);
  expect([sdk.hasFeature('menu'), sdk.moreGamesImage(), sdk.appLink()]).toEqual([false, '', '']);
  expect(sdk.store.read('key')).toBeNull();
});

test("a call without an answer fails after 15 seconds, not counting the host's pauses", async () => {
  let paused = true;
  const sdk = new Sdk(fakeHost().page, () => paused);
  let answer: boolean | null = null;
  void sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName: '1' }).then((taken) => {
    answer = taken;
  });
  await vi.advanceTimersByTimeAsync(60_000);
  expect(answer).toBeNull();
  paused = false;
  await vi.advanceTimersByTimeAsync(15_000);
  expect(answer).toBe(false);
});
