import { publish, publishParts } from '../../../platform/page-names.ts';
import { EVENTS, type EventName, type EventRecords, SCREENS, type ScreenName } from '../../../shell/sdk-names.ts';
import { publishMain } from '../app/page-names.ts';
import { Desk } from './desk.ts';
import { BASE } from './desk-layout.ts';
import type { LevelMain } from './level-main.ts';
import type { MovieClipExt } from './movie-clip-ext.ts';
import { saveScreenShot } from './screen-shot.ts';

/**
 * Scripts of the page find these properties on the desk, although they belong to parts that each level creates again.
 */
const PARTS = {
  tools: [
    ...['currentSequent', 'numUsedTools', 'totalInSequent', 'isBlockedAction'],
    ...['prepareTool', 'activateCurrentTool', 'changeToNextTool'],
  ],
  buttons: [
    ...['playBtn', 'soundBtn', 'nextBtn', 'restartBtn', 'pauseBtn', 'actionBtns', 'selectionBtns'],
    ...['updateSoundBtn', 'animateBtnApear', 'restartClick'],
  ],
  finish: ['nextClick', 'showFinishScreenBtns', 'showFireWork', 'fireWorks'],
};

/** Properties that the desk has only for scripts of the page. The game itself uses other names or forms. */
const VIEWS: Record<string, (desk: Desk) => unknown> = {
  curLevelIndex: ({ levelIndex }) => levelIndex,
  sWidthLevels: (desk) => desk.get_sWidthLevels(),
  sHeightLevels: (desk) => desk.get_sHeightLevels(),
  leftLevels: (desk) => desk.get_leftLevels(),
  topLevels: (desk) => desk.get_topLevels(),
  links: ({ setup }) => setup.links ?? {},
  toolsConfig: ({ setup }) => setup.tools ?? {},
  toolsArr: ({ tools }) => tools.toolsArr.map(({ element }) => element),
};

/** Gives scripts of the page access to the levels of a game, for example tests and the developer's console. */
export function publishLevels(main: LevelMain, digits?: string): void {
  const { mute, unMute } = Object.getPrototypeOf(main) as LevelMain;
  Object.assign(publishMain(main, digits), { baseSWidth: BASE.width, baseSHeight: BASE.height });
  // In these games, both methods also inform the host and update the sound button.
  Object.assign(main, { mute, unMute });
  const { desk, sdk } = main;
  const QorvelaAnalytics = {
    ...Object.fromEntries([...EVENTS, ...SCREENS].map((name) => [name, name])),
    trackScreen: (name: ScreenName) => void sdk.trackScreen(name),
    trackEvent: (name: EventName, record?: EventRecords[EventName]) => void sdk.trackEvent(name, record),
  };
  publish({ Desk, QorvelaAnalytics }, ['Desk', 'QorvelaAnalytics']);
  const { levels } = desk;
  Object.assign(levels, {
    get_scaleX: () => levels.scale.x,
    get_scaleY: () => levels.scale.y,
    onDataUpdated: () => {
      levels.data = main.levelsData;
    },
  });
  Object.assign(desk, {
    soundClick: () => main.mute(!main.sounds.muted),
    playClick: () => desk.nextLevel(),
    saveScreenShot: () => saveScreenShot(main),
    intArrSort: (a: number, b: number) => Math.sign(a - b),
    nextTool: () => desk.tools.changeToNextTool(),
    getCurrentToolConfig: () => desk.tools.current?.record ?? null,
    hideLastMask: () => desk.tools.mask.hideLastMask(),
    toolClick: (clicked: MovieClipExt) => {
      const tool = desk.tools.toolsArr.find(({ element }) => element === clicked);
      if (tool) desk.tools.toolClick(tool);
    },
  });
  publishParts(desk, PARTS);
  // Setting one of these properties has no effect, but doesn't throw an error either.
  for (const [name, view] of Object.entries(VIEWS))
    Object.defineProperty(desk, name, { get: () => view(desk), set: () => {} });
}
