/*
 * Publishes the state of a studio, its device, sound and input on the page, then adds functions
 * through which scripts can act on them.
 */
import { publish } from '../../platform/page-names.ts';
import { maxSquareSize, minSquareSize } from './canvasSize.ts';
import type { Studio } from './studio.ts';

/** Makes the kit's state readable on the page under its own names, and lets the page call what acts on it. */
export function publishStudio(studio: Studio, page: object): void {
  const { audio } = studio;
  publish<Studio>(
    studio,
    [
      'canvas',
      'ctx',
      'canvasScale',
      'gameState',
      'delta',
      'previousTime',
      'userInput',
      'panel',
      'assetLib',
      'preAssetLib',
      'aLangs',
      'curLang',
      'hasFocus',
      'qorvelaPauseActive',
      'butEventHandler',
    ],
    page,
  );
  publish(studio.device, ['isMobile', 'isBugBrowser', 'isIE10'], page);
  publish(audio, ['muted', 'audioType', 'sound', 'music'], page);
  publish(studio.userInput, ['ios9FirstTouch'], page);
  // The limits are plain imported constants, so they are wrapped in an object from which `publish`
  // can take them by name.
  publish({ minSquareSize, maxSquareSize }, ['minSquareSize', 'maxSquareSize'], page);
  // `playSound` is read once, when this runs. The arrow functions look up their method at each
  // call.
  Object.assign(page, {
    playSound: audio.playSound,
    playMusic: () => audio.playMusic(),
    toggleMute: (quiet?: boolean) => audio.toggleMute(quiet),
    resizeCanvas: () => studio.resizeCanvas(),
    visiblePause: () => studio.visiblePause(),
    visibleResume: () => studio.visibleResume(),
  });
}
