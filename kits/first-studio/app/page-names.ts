import { publish } from '../../../platform/page-names.ts';
import { Main } from './main.ts';

/** Lets the page look at a game's root and its record, as tests and a developer's console do. */
export function publishMain(main: Main): void {
  publish({ Main, LocalSaves: main.saves }, ['Main', 'LocalSaves']);
  Object.assign(Main, { openMoreGames: () => main.sdk.moreGames() });
  const stop = (isStopped: boolean) => () => {
    main.fullStop = isStopped;
  };
  Object.assign(main, {
    mute: () => main.sounds.mute(),
    unMute: () => main.sounds.mute(false),
    playSpriteMusicE: (name: string) => main.sounds.playMusic(name),
    stopAllMusics: () => main.sounds.playMusic(''),
    get_mouseX: () => main.mouseX,
    get_mouseY: () => main.mouseY,
    pausePublisherApi: stop(true),
    resumePublisherApi: stop(false),
    resize: () => dispatchEvent(new Event('resize')),
    // Pictures of several sheets are painted in the order of their calls by themselves, and every kind of press is heard.
    checkDrawCall() {},
    tapToStartClick() {},
  });
}
