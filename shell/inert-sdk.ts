import { EVENTS, SCREENS } from './sdk-names.ts';
import { runStartList, type StartList } from './start-list.ts';

// Replaces a distribution SDK that can't be loaded or has failed, so that the game still starts. It reports nothing,
// shows no adverts and keeps records in localStorage.

const taken = () => Promise.resolve();
const page = window as unknown as { qorvela_gameJS?: StartList } & Record<string, unknown>;

// Keep what the real SDK has already defined.
page.qorvela_analytics ??= {
  ...Object.fromEntries([...EVENTS, ...SCREENS].map((name) => [name, name])),
  trackEvent: taken,
  trackScreen: taken,
  trackStats() {},
  getPageTitle: () => '',
};
page.qorvela ??= {
  showAd: (callback?: () => void) => callback?.(),
  moreGamesLink() {},
  getMoreGamesButtonImage: () => '',
  hasFeature: (name: string) => name === 'standalone',
  getAppLink: () => '',
  getOrientation: () => (window.innerHeight > window.innerWidth ? 'portrait' : 'landscape'),
  onOrientationChange: (listener: () => void) => window.addEventListener('resize', listener),
  log: (text: string) => console.log(text),
  __: () => '',
  get localStorage() {
    return window.localStorage;
  },
};
void runStartList(page.qorvela_gameJS);
