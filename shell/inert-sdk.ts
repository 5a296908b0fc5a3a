import { EVENTS, SCREENS } from './sdk-names.ts';
import { runStartList, type StartList } from './start-list.ts';

// Runs in place of the distribution SDK when its loader can't be had: nothing is reported, no advert shows, texts are
// kept in the web view's own store, and the game starts all the same.

const taken = () => Promise.resolve();
const page = window as unknown as { qorvela_gameJS?: StartList } & Record<string, unknown>;

function standIn(): void {
  page.qorvela_analytics = {
    ...Object.fromEntries([...EVENTS, ...SCREENS].map((name) => [name, name])),
    trackEvent: taken,
    trackScreen: taken,
    trackStats() {},
    getPageTitle: () => '',
  };
  page.qorvela = {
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
  const list = page.qorvela_gameJS;
  // Should the real SDK still come, it finds nothing left to start.
  page.qorvela_gameJS = [];
  void runStartList(list);
}

// The real SDK may have arrived in the meantime.
if (!page.qorvela_analytics) standIn();
