/*
 * Runs the wrappers for the SDK, adverts, sounds and leaderboards against fakes, and compares what
 * reaches the host or the game's callback. Fakes go in through the constructors, and calls are
 * noted in arrays or mocks. Where a host sends events, `listen` keeps the wrapper's listener in
 * `tell`, so a test plays the host by calling it. Lists and call counts grow through a whole test,
 * so its steps depend on their order.
 */
import { expect, test, vi } from 'vitest';
import { Reasons } from '../../../platform/reasons.ts';
import { Sdk } from '../../../shell/sdk.ts';
import { fakeHost, silentSounds } from '../../../tools/bed/fakes.ts';
import { Adverts } from './adverts.ts';
import { Leaderboards } from './leaderboards.ts';
import { Qorvela } from './qorvela.ts';
import { Sound } from './sound.ts';

test('the SDK receives names instead of numbers, and the host’s pause counts as an advert', () => {
  const { page, calls } = fakeHost();
  const causes = new Reasons<'host'>();
  const plugin = new Qorvela(new Sdk(page), causes);
  plugin.trackScreen(7, 'Final');
  // `SCREENS` has nothing at 17, so the call ends before it reaches the SDK and leaves no entry in
  // `calls`.
  plugin.trackScreen(17, 'none of that number');
  plugin.trackEventLevelStart(3);
  plugin.trackEventLevelFail('cup', 3);
  plugin.trackEventTotalScore(12);
  plugin.ShowAd();
  expect(calls).toEqual([
    ['trackScreen', 'SCREEN_LEVEL', 'Final'],
    ['trackEvent', 'EVENT_LEVELSTART', { levelName: '3' }],
    ['trackEvent', 'EVENT_LEVELFAIL', { levelName: 'cup', reason: 'quit' }],
    ['trackEvent', 'EVENT_TOTALSCORE', { totalScore: 12 }],
    ['showAd', false],
  ]);
  // The watcher registered in the constructor changes the flag during `add` and `remove`, so it is
  // right as soon as they return.
  causes.add('host');
  expect(plugin.isShowingAd).toBe(true);
  causes.remove('host');
  expect(plugin.isShowingAd).toBe(false);
});

test('without an SDK or adverts nothing happens, and a host that fails does no harm', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  const plugin = new Qorvela(new Sdk({}), new Reasons());
  plugin.trackScreen(0, '');
  plugin.ShowAd();
  expect([plugin.GetMoreGamesButtonImage, plugin.translate('BEST: ')]).toEqual(['', 'BEST: ']);
  const closed = vi.fn();
  // False means that no advert came, yet the callback still runs, so a game can wait for it in
  // both cases.
  expect(new Adverts({}).showInterstitial(closed)).toBe(false);
  expect(closed).toHaveBeenCalledTimes(1);
  // This plug-in reports no events, so the game can't know when the advert closes and continues at once.
  expect(new Adverts({ adverts: { showInterstitial: () => undefined } }).showInterstitial(closed)).toBe(true);
  expect(closed).toHaveBeenCalledTimes(2);
  // Needs no expectation: an error that got out of `loadBanner` would itself fail the test.
  new Adverts({
    adverts: {
      loadBanner: () => {
        throw new Error('no network');
      },
    },
  }).loadBanner();
});

test('a banner is shown when it has loaded, and the next interstitial is loaded when one is shown', () => {
  const calls: string[] = [];
  let tell: (event: string) => void = () => undefined;
  const note = (name: string) => () => void calls.push(name);
  const adverts = new Adverts({
    adverts: {
      listen: (listener: (event: string) => void) => {
        tell = listener;
      },
      loadBanner: note('load banner'),
      showBanner: note('show banner'),
      hideBanner: note('hide banner'),
      placeBanner: note('place'),
      loadInterstitial: note('load interstitial'),
    },
  });
  adverts.loadBanner();
  tell('bannerLoaded');
  tell('bannerShown');
  tell('interstitialShown');
  expect(calls).toEqual(['load banner', 'show banner', 'place', 'load interstitial']);
  adverts.hideBanner();
  // The host may report the banner only after it was hidden. Such a late event must neither place
  // it nor turn `showsBanner` on again.
  tell('bannerShown');
  expect([calls.at(-1), adverts.showsBanner]).toEqual(['hide banner', false]);
});

test('the game continues when an interstitial closes, and when none appears', () => {
  vi.useFakeTimers();
  let tell: (event: string) => void = () => undefined;
  const adverts = new Adverts({
    adverts: {
      showInterstitial: () => undefined,
      listen: (listener: (event: string) => void) => {
        tell = listener;
      },
    },
  });
  const closed = vi.fn();
  adverts.showInterstitial(closed);
  tell('interstitialShown');
  // Once the advert has appeared, time alone must not continue the game. The report of its closing
  // does.
  vi.advanceTimersByTime(30_000);
  expect(closed).not.toHaveBeenCalled();
  tell('interstitialClosed');
  vi.advanceTimersByTime(100_000);
  expect(closed).toHaveBeenCalledTimes(1);
  adverts.showInterstitial(closed);
  // No event arrives this time, so the wait must end by itself within 5 seconds.
  vi.advanceTimersByTime(5000);
  expect(closed).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});

test('an advert gives its reward once, even if the host reports it twice', () => {
  const showRewarded = (earned: () => void) => [1, 2].forEach(earned);
  const earned = vi.fn();
  new Adverts({ adverts: { showRewarded } }).showRewarded(earned);
  expect(earned).toHaveBeenCalledOnce();
});

test('sounds can be checked, stopped and made louder by their tag', () => {
  const sounds = silentSounds();
  const sound = new Sound(sounds);
  sound.play('crowd', { loop: true, tag: 'music', volume: -20 });
  expect(sound.isPlaying('music')).toBe(true);
  const whistle = sound.play('whistle', { tag: 'effects', volume: -20 });
  sound.setVolume('effects', 20);
  // The new level counts for the whistle that already plays, where -20 + 20 = 0 dB is factor 1,
  // and for the later ball, where 0 + 20 = 20 dB is factor 10.
  expect([whistle.volume, sound.play('ball', { tag: 'effects' }).volume]).toEqual([1, 10]);
  sound.stop('music');
  expect([sound.isPlaying('music'), sound.isPlaying('effects')]).toEqual([false, true]);
  sound.stop();
  expect(sound.isPlaying('effects')).toBe(false);
  sound.silent = true;
  expect(sounds.silence.has('player')).toBe(true);
});

test('leaderboards ask a player to log in first, and do no harm if they are missing or fail', () => {
  const calls: unknown[] = [];
  let knows = false;
  const leaderboards = {
    isLoggedIn: () => knows,
    logIn: () => calls.push('log in'),
    submitScore: (...score: unknown[]) => calls.push(score),
    open: (board: string) => calls.push(board),
  };
  const there = new Leaderboards({ leaderboards });
  // A score is passed on without a login. Only `open` asks for one, and it then shows no board
  // until it is called again.
  there.submit('wins', 3);
  there.open('wins');
  knows = true;
  there.open('wins');
  expect([there.areThere, calls]).toEqual([true, [['wins', 3], 'log in', 'wins']]);
  const fails = () => {
    throw new Error('no service');
  };
  // The second page has the service, but its functions throw. `areThere` must be false there too,
  // and neither call may let the error out.
  for (const page of [{}, { leaderboards: { submitScore: fails, isLoggedIn: fails } }]) {
    const none = new Leaderboards(page);
    none.submit('wins', 1);
    none.open('wins');
    expect(none.areThere).toBe(false);
  }
});
