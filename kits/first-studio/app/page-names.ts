import { publish } from '../../../platform/page-names.ts';
import type { Batching } from '../gfx/batching.ts';
import { NumericFont } from '../gfx/numeric-font.ts';
import { Main } from './main.ts';
import { pageServices } from './page-services.ts';

const LINE = 21;

/**
 * Publishes a game's root object and its record as global variables, for tests and the developer's console. `digits` is
 * the beginning of the names of the digit pictures, with which scripts of the page can draw numbers. Returns `Config`,
 * which contains the game's sizes.
 */
export function publishMain(main: Main & { readonly batch: Batching }, digits = 'dig_'): object {
  const { Config, Sounds } = pageServices(main);
  publish({ Main, LocalSaves: main.saves, Config, Sounds }, ['Main', 'LocalSaves', 'Config', 'Sounds']);
  // The root object already exists, so calling `main` again does nothing.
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
    unMute: () => main.sounds.unMute(),
    playSpriteMusicE: (name: string, loop = false, endsOthers = true, anew = true) =>
      main.sounds.playMusic(name, loop, endsOthers, anew),
    stopSpriteMusic: (name: string) => main.sounds.stop(name),
    stopAllMusics: (except?: string[]) => main.sounds.stopMusic(except),
    get_mouseX: () => main.mouseX,
    get_mouseY: () => main.mouseY,
    pausePublisherApi: stop(true),
    resumePublisherApi: stop(false),
    resize: () => dispatchEvent(new Event('resize')),
    // Scripts may call these two functions, but they have nothing to do: pictures are always drawn in the order of
    // their calls, and every kind of press is received.
    checkDrawCall() {},
    tapToStartClick() {},
  });
  return Config;
}
