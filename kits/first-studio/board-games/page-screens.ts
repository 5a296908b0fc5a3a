import { pageClass, publish, publishCalls } from '../../../platform/page-names.ts';
import type { BoardMain } from './board-main.ts';
import { InformWindow } from './inform-window.ts';
import { MainMenu } from './main-menu.ts';
import { PauseMenu } from './pause-menu.ts';
import { PlayMenu } from './play-menu.ts';
import { SaveLoadWindow } from './save-load-window.ts';

/**
 * Publishes the screens as global classes, so that scripts of the page can open them: `new` also shows the screen.
 * `Notice` is the class that the game uses for its notices.
 */
export function publishScreens(main: BoardMain, Notice = InformWindow): void {
  const put = (open: () => void) => {
    open();
    // `openMenus` also contains menus inside a screen, such as its choosers.
    return main.openMenus.filter(({ parent }) => parent === main).pop()!;
  };
  const made = pageClass(Notice, (...values: ConstructorParameters<typeof Notice>) =>
    main.addChild(new Notice(...values)),
  );
  publish(Notice, ['isActive'], made);
  Object.assign(window, {
    MainMenu: pageClass(MainMenu, () => put(() => main.openHome())),
    PlayMenu: pageClass(PlayMenu, (isOnePLayer: boolean) => put(() => main.openSetup(isOnePLayer))),
    PauseMenu: pageClass(PauseMenu, (isFromMainMenu?: boolean) => put(() => main.openPause(isFromMainMenu ?? false))),
    SaveLoadWindow: pageClass(SaveLoadWindow, (isFromMainMenu?: boolean) =>
      main.addChild(new SaveLoadWindow(isFromMainMenu)),
    ),
    InformWindow: made,
  });
  publishCalls(PlayMenu.prototype, {
    minDiff: ({ difficulty }) => difficulty.step(-1),
    plusDiff: ({ difficulty }) => difficulty.step(1),
    randColorClick: ({ colours }) => colours.choose('random'),
    whiteColorClick: ({ colours }) => colours.choose('white'),
    blackColorClick: ({ colours }) => colours.choose('black'),
    amatorModeClick: ({ hints }) => hints.choose(false),
    clearModeClick: ({ hints }) => hints.choose(true),
  });
  publishCalls(SaveLoadWindow.prototype, {
    set_curSelection: (window, slot: number) => {
      window.curSelection = slot;
    },
  });
}
