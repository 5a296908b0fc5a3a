import { publish } from '../../platform/page-names.ts';
import { maxSquareSize, minSquareSize } from './canvasSize.ts';
import type { Studio } from './studio.ts';

/** Makes the kit's state readable on the page under its own names. */
export function publishStudio(studio: Studio, page: object): void {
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
    ],
    page,
  );
  publish(studio.device, ['isMobile', 'isBugBrowser', 'isIE10'], page);
  publish(studio.audio, ['muted', 'audioType', 'sound', 'music'], page);
  publish(studio.userInput, ['ios9FirstTouch'], page);
  publish({ minSquareSize, maxSquareSize }, ['minSquareSize', 'maxSquareSize'], page);
}
