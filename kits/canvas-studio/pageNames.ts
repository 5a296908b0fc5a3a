import { publish } from '../../platform/page-names.ts';
import type { Reasons } from '../../platform/reasons.ts';
import type { Studio } from './studio.ts';

/** Makes the kit's state readable on the page under its own names. */
export function publishStudio(studio: Studio, still: Reasons, page: object): void {
  publish<Studio>(
    studio,
    [
      'canvas',
      'ctx',
      'canvasScale',
      'gameState',
      'delta',
      'userInput',
      'panel',
      'assetLib',
      'preAssetLib',
      'aLangs',
      'curLang',
    ],
    page,
  );
  publish(studio.device, ['isMobile', 'isBugBrowser', 'isIE10'], page);
  publish(studio.audio, ['muted', 'audioType'], page);
  const focus = {
    get hasFocus() {
      return !still.has('hidden');
    },
    get qorvelaPauseActive() {
      return still.has('host');
    },
  };
  publish(focus, ['hasFocus', 'qorvelaPauseActive'], page);
}
