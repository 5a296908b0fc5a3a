import { expect, test, vi } from 'vitest';
import { Reasons } from '../../../platform/reasons.ts';
import { Sdk } from '../../../shell/sdk.ts';
import { fakeHost, silentSounds } from '../../../tools/bed/fakes.ts';
import { Adverts } from './adverts.ts';
import { Qorvela } from './qorvela.ts';
import { Sound } from './sound.ts';

test('the SDK hears numbers as names; its pause holds the game and marks the advert', () => {
  const { page, calls } = fakeHost();
  const reasons = new Reasons();
  const plugin = new Qorvela(new Sdk(page), reasons, page);
  plugin.trackScreen(7, 'Final');
  plugin.trackScreen(17, 'none of that number');
  plugin.trackEventLevelStart(3);
  plugin.trackEventLevelFail('cup', 3);
  plugin.ShowAd();
  expect(calls).toEqual([
    ['trackScreen', 'SCREEN_LEVEL', 'Final'],
    ['trackEvent', 'EVENT_LEVELSTART', { levelName: '3' }],
    ['trackEvent', 'EVENT_LEVELFAIL', { levelName: 'cup', reason: 'quit' }],
    ['showAd', false],
  ]);
  const hooks = page as Record<string, () => void>;
  hooks.qorvela_onPauseRequested!();
  expect([reasons.any, plugin.isShowingAd]).toEqual([true, true]);
  hooks.qorvela_onResumeRequested!();
  expect([reasons.any, plugin.isShowingAd]).toEqual([false, false]);
});

test('without an SDK or adverts nothing happens, and a host that fails does no harm', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  const plugin = new Qorvela(new Sdk({}), new Reasons(), {});
  plugin.trackScreen(0, '');
  plugin.ShowAd();
  expect(plugin.GetMoreGamesButtonImage).toBe('');
  new Adverts({}).showInterstitial();
  new Adverts({
    adverts: {
      loadBanner: () => {
        throw new Error('no network');
      },
    },
  }).loadBanner();
});

test('an advert that has loaded is shown, and the next one is fetched', () => {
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
      placeBanner: note('place'),
      loadInterstitial: note('load interstitial'),
    },
  });
  adverts.loadBanner();
  tell('bannerLoaded');
  tell('bannerShown');
  tell('interstitialShown');
  expect(calls).toEqual(['load banner', 'show banner', 'place', 'load interstitial']);
});

test('sounds are known by their tag while they play', () => {
  const sounds = silentSounds();
  const sound = new Sound(sounds);
  sound.play('crowd', { loop: true, tag: 'music', volume: -20 });
  expect(sound.isPlaying('music')).toBe(true);
  sound.stop('music');
  expect(sound.isPlaying('music')).toBe(false);
  sound.silent = true;
  expect(sounds.silence.has('player')).toBe(true);
});
