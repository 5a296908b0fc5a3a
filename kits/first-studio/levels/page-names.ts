import { publish } from '../../../platform/page-names.ts';
import { publishMain } from '../app/page-names.ts';
import { Desk } from './desk.ts';
import type { LevelMain } from './level-main.ts';
import { saveScreenShot } from './screen-shot.ts';

/** Lets the page look at the levels of a game, as tests and a developer's console do. */
export function publishLevels(main: LevelMain): void {
  const { mute, unMute } = Object.getPrototypeOf(main) as LevelMain;
  publishMain(main);
  // Here they also tell the host, and show on the level's button.
  Object.assign(main, { mute, unMute });
  publish({ Desk }, ['Desk']);
  const { desk } = main;
  Object.assign(desk, {
    updateSoundBtn: () => desk.buttons.updateSoundBtn(),
    soundClick: () => main.mute(!main.sounds.muted),
    playClick: () => desk.nextLevel(),
    nextClick: () => desk.finish.nextClick(),
    saveScreenShot: () => saveScreenShot(main),
  });
  // What belongs to a level is made anew with it, but the page finds it on the desk.
  for (const name of ['toolsArr', 'currentSequent', 'numUsedTools', 'totalInSequent', 'isBlockedAction'] as const)
    Object.defineProperty(desk, name, {
      get: () => (name === 'toolsArr' ? desk.tools.toolsArr.map(({ element }) => element) : desk.tools[name]),
      set: (value) => Object.assign(desk.tools, { [name]: value }),
    });
  for (const name of [
    'playBtn',
    'soundBtn',
    'nextBtn',
    'restartBtn',
    'pauseBtn',
    'actionBtns',
    'selectionBtns',
  ] as const)
    Object.defineProperty(desk, name, { get: () => desk.buttons[name] });
}
