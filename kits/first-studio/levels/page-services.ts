/*
 * Builds a plain object whose methods and getters pass each use on to `main`, its `sdk` or its
 * `sounds`. Only the base sizes and the names of events and screens are fixed values.
 */
import { isHandheld } from '../../../platform/device.ts';
import { windowSize } from '../../../platform/window-size.ts';
import { EVENTS, type EventName, type EventRecords, SCREENS, type ScreenName } from '../../../shell/sdk-names.ts';
import { BASE } from './desk-layout.ts';
import type { LevelMain } from './level-main.ts';

/** What scripts of the page know as services of the whole game: its sizes, its way to the host, and its sounds. */
export function pageServices(main: LevelMain) {
  const { sdk, sounds } = main;
  return {
    Config: {
      baseSWidth: BASE.width,
      baseSHeight: BASE.height,
      // Worked out at each read, because the window can change: a height of 844 with an `sHeight`
      // of 1688 gives 0.5.
      get scale() {
        return windowSize().height / main.sHeight;
      },
      _getIsMobileBrowser: isHandheld,
      // `window.open` returns null if the browser blocks the new tab, and then there is nothing to
      // focus.
      openLink: (address: string) => void window.open(address, '_blank')?.focus(),
    },
    QorvelaAnalytics: {
      ...Object.fromEntries([...EVENTS, ...SCREENS].map((name) => [name, name])),
      trackScreen: (name: ScreenName) => void sdk.trackScreen(name),
      trackEvent: (name: EventName, record?: EventRecords[EventName]) => void sdk.trackEvent(name, record),
    },
    Sounds: {
      current: {
        get muted() {
          return sounds.muted;
        },
        hasSpriteName: (name: string) => sounds.hasSpriteName(name),
        // The file is ignored; the name alone picks the sound.
        playSound: (_file: string, name = '', loop = false) => sounds.playSound(name, loop),
        stopSound: (_file: string, name: string) => sounds.stopSound(name),
        mute: () => sounds.mute(),
        unMute: () => sounds.mute(false),
      },
    },
  };
}
