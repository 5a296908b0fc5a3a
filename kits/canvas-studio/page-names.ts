/*
 * Connects a running studio to the page: state is published by name from the object that owns it,
 * actions become functions that forward to the studio or its parts, and classes are offered in the
 * groups `Utils` and `Elements`. Classes that need the studio are wrapped, so that scripts can
 * create them without passing it.
 */
import { pageClass, publish, publishClasses } from '../../platform/page-names.ts';
import { type AssetEntry, AssetLoader } from './assets.ts';
import type { ButtonDescriptor } from './buttons.ts';
import { squareSize } from './canvas-size.ts';
import { Panel } from './panel.ts';
import { AnimSprite, BasicSprite } from './sprites.ts';
import { stage } from './stage.ts';
import type { Studio } from './studio.ts';
import { UserInput } from './user-input.ts';

/** Publishes the kit's state and functions on the page, so that scripts of the page can use them. */
export function publishStudio(studio: Studio, page: object): void {
  const { audio, fitted, presence } = studio;
  publish<Studio>(
    studio,
    [
      'canvas',
      'ctx',
      'gameState',
      'delta',
      'previousTime',
      'userInput',
      'panel',
      'assetLib',
      'preAssetLib',
      'aLangs',
      'curLang',
      'forcePause',
      'manualPause',
      'rotatePause',
      'butEventHandler',
      'isWaiting',
    ],
    page,
  );
  publish(studio, ['ctx', 'delta'], stage);
  publish(presence, ['hasFocus', 'qorvelaPauseActive'], page);
  publish(fitted, ['canvasScale', 'canvasX', 'canvasY'], page);
  // The canvas has one scale for both directions, so both names lead to the same field.
  publish(fitted, { canvasScaleX: 'canvasScale', canvasScaleY: 'canvasScale' }, page);
  publish(studio.device, ['isMobile', 'isBugBrowser', 'isIE10'], page);
  publish(audio, ['muted', 'audioType', 'sound', 'music'], page);
  publish(studio.userInput, ['ios9FirstTouch'], page);
  publish(squareSize, ['minSquareSize', 'maxSquareSize'], page);
  Object.assign(page, {
    playMusic: () => audio.playMusic(),
    toggleMute: (quiet?: boolean) => studio.toggleMute(quiet),
    addMuteBut: (aButs: ButtonDescriptor[]) => studio.addMuteBut(aButs),
    // The page's function is looked up at the time of the call, so it may be defined later.
    // Without it, nothing happens.
    loadPreAssets: () => (page as { extGameLoad?: () => void }).extGameLoad?.(),
    initLoadAssets: () => studio.loadAssets(),
    loadAssets: () => studio.loadAssets(),
    isStock: () => studio.device.isStock,
    // Returns nothing, so a script can't get the id that it would need to cancel the frame.
    requestAnimFrame: (callback: FrameRequestCallback) => void requestAnimationFrame(callback),
    getDelta: () => studio.getDelta(),
    resizeCanvas: () => fitted.resizeCanvas(),
    visiblePause: () => presence.visiblePause(),
    visibleResume: () => {
      // The order matters: `visibleResume` may change the pause state, and the game comes back
      // only if no host pause is active afterwards.
      presence.visibleResume();
      if (!presence.qorvelaPauseActive) studio.comeBack();
    },
  });
  const playSound = (name: string, volume = 1) => void audio.play(name, { volume });
  // A script may replace `playSound` with its own function, which is stored as the listener. If it
  // later puts the original back, the setter recognises it and clears the listener. That needs the
  // single `playSound` constant above, because a new function for every read would never match.
  const effects = {
    get playSound() {
      return audio.listener ?? playSound;
    },
    set playSound(listener) {
      audio.listener = listener === playSound ? null : listener;
    },
  };
  publish(effects, ['playSound'], page);
  publishClasses(page, {
    Utils: {
      AssetLoader: pageClass(
        AssetLoader,
        (_language: string, list: AssetEntry[]) => new AssetLoader(list, studio.world.fetching),
      ),
      // A game has only one `UserInput`, so scripts get the existing one.
      UserInput: pageClass(UserInput, () => studio.userInput),
      BasicSprite,
      AnimSprite,
    },
    Elements: {
      Panel: pageClass(Panel, (panelType: string, aButs: ButtonDescriptor[]) => studio.panelOf(panelType, aButs)),
    },
  });
}
