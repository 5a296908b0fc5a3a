import { publish } from '../../../platform/page-names.ts';
import type { Batching } from '../gfx/batching.ts';
import { NumericFont } from '../gfx/numeric-font.ts';
import { Main } from './main.ts';
import { pageServices } from './page-services.ts';

const LINE = 21;

/**
 * Lets the page look at a game's root and its record, as tests and a developer's console do. `digits` begins the names of
 * the pictures in which the page may write numbers. Returns what the page knows of the game's sizes.
 */
export function publishMain(main: Main & { readonly batch: Batching }, digits = 'dig_'): object {
  const { Config, Sounds } = pageServices(main);
  publish({ Main, LocalSaves: main.saves, Config, Sounds }, ['Main', 'LocalSaves', 'Config', 'Sounds']);
  // There is one root: to ask for it again changes nothing.
  Object.assign(Main, { created: true, main() {}, openMoreGames: Config.openMoreGames });
  const stop = (isStopped: boolean) => () => {
    main.fullStop = isStopped;
  };
  const pictures = Array.from({ length: 10 }, (_, digit) => main.batch.getTexture(`${digits}${digit}`));
  const numericFont = new NumericFont(pictures, LINE);
  Object.assign(main, {
    config: Config,
    numericFont,
    numericFontFps: numericFont,
    mute: () => main.sounds.mute(),
    unMute: () => main.sounds.mute(false),
    playSpriteMusicE: (name: string, loop = false, endsOthers = true, anew = true) =>
      main.sounds.playMusic(name, loop, endsOthers, anew),
    stopSpriteMusic: (name: string) => main.sounds.stopSound(name),
    stopAllMusics: (except?: string[]) => main.sounds.stopMusic(except),
    get_mouseX: () => main.mouseX,
    get_mouseY: () => main.mouseY,
    pausePublisherApi: stop(true),
    resumePublisherApi: stop(false),
    resize: () => dispatchEvent(new Event('resize')),
    // Pictures of several sheets are painted in the order of their calls by themselves, and every kind of press is heard.
    checkDrawCall() {},
    tapToStartClick() {},
  });
  return Config;
}
